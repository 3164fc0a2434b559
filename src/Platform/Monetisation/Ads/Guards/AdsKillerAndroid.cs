/*
 * Asks the phone to close an ad after a wait and keeps the callback until the phone reports back
 * through the proxy. HearKilled then moves to the main thread, lets go of the callback and runs
 * it.
 */
namespace KestromPlatform.Promotion;

/// <summary>The phone's side of `AdsKiller`.</summary>
public sealed class AdsKillerAndroid : IAdsKiller
{
    public const string NATIVE_CLASS_NAME = "com.kestromplatform.promotion.AdsKiller";

    PhoneObject? nativeAdsKiller;
    Action? onComplete;

    public bool IsAlreadyReserved() => onComplete != null;

    public void ReserveKillAds(int waitSeconds, Action? onCompleteCallback)
    {
        Debugger.Log($"AdsKillerAndroid::ReserveKillAds _ waitSeconds : {waitSeconds}");
        onComplete = onCompleteCallback;
        nativeAdsKiller ??= AdsGuardPlugin.New(NATIVE_CLASS_NAME);
        nativeAdsKiller.Call("reserveKillAds", (long)waitSeconds, new AdsKillerAndroidJavaProxy(HearKilled), new NativeInterfaceManager());
    }

    /// <summary>The phone calls from a thread of its own.</summary>
    void HearKilled() => TaskManager.ExecuteOnMainThread(() =>
    {
        Debugger.Log("----- AdsKiller::OnKillAdsCallback");
        var callback = onComplete;
        // Freed before the call, so the callback can itself reserve the next kill.
        onComplete = null;
        callback?.Invoke();
    });
}
