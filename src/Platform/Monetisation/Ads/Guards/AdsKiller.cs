namespace KestromPlatform.Promotion;

/// <summary>Closes an ad that never ends.</summary>
public static class AdsKiller
{
    static IAdsKiller Instance => Run.Get<AdsKillerAndroid>();

    /// <summary>One at a time: the first stays.</summary>
    public static void ReserveKillAds(int waitSeconds, Action? onCompleteCallback = null)
    {
        if (Instance.IsAlreadyReserved())
        {
            Debugger.Error("AdsKiller::ReserveKillAds - already reserved kill ads");
            return;
        }
        Debugger.Log($"----- AdsKiller::ReserveKillAds : {waitSeconds}");
        Instance.ReserveKillAds(waitSeconds, onCompleteCallback);
    }
}
