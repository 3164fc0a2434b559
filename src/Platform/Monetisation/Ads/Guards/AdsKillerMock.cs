namespace KestromPlatform.Promotion;

/// <summary>For a device without a killer: never closes anything. Nothing uses it yet.</summary>
public sealed class AdsKillerMock : IAdsKiller
{
    public bool IsAlreadyReserved() => false;

    public void ReserveKillAds(int waitSeconds, Action? onCompleteCallback) =>
        Debugger.Log($"KestromPlatform.Promotion.AdsKillerMock::ReserveKillAds : {waitSeconds}");
}
