/*
 * Offers a MaxUnit as a Video and turns the way a showing ended into a Result. Show starts
 * ShowAsync without waiting for it; that arms the resolver for closes that are never reported,
 * awaits the unit, and for a hidden ad lets CloseAsync decide about the reward and log it.
 */
using KestromPlatform.AnalyticsBase;

namespace Pexmora.Promotion;

/// <summary>The mediation's video for a reward.</summary>
public sealed class MaxVideoImpl : Video
{
    const string TAG = nameof(MaxVideoImpl);
    /// <summary>Whoever leaves sooner gets no reward, and nobody waits for one. After that it may be so much late.</summary>
    const int Early = 10;
    const float RewardDelay = 1;

    readonly MaxUnit unit;

    public MaxVideoImpl(string key)
    {
        // The wait after a failed load is 30 seconds however many came before. ReloadAfter keeps
        // its 0, so the next load is planned without a pause.
        unit = new MaxUnit(TAG, AdKit.Rewards, key, AdType) { RetryAfter = _ => 30 };
        Initialize();
    }

    bool IsRewarded => unit.RewardedAt != null;
    /// <summary>
    /// Has a meaning only once the ad was hidden. The fraction is cut off: 9.9 seconds count as 9
    /// and are early, 10.0 are not.
    /// </summary>
    int WatchingDuration => (int)(unit.HiddenAt - unit.ShownAt);
    bool IsEarlyClose => WatchingDuration < Early;

    public override void Initialize() => Debugger.Log($"{TAG}] Initialize()");
    public override bool IsLoadedImpl() => unit.IsLoaded;
    public override bool IsLoadableImpl() => unit.IsLoadable;
    public override bool IsAvailableImpl() => unit.IsReady;
    public override void Load(Action<bool>? onLoaded) => unit.Load(onLoaded);
    public override void Destroy() => unit.Destroy();
    public override string GetNetworkAdapterName() => unit.Network;

    public override void Show(string zone, Action? onShown, Action<Result>? onClosed) => ShowAsync(zone, onShown, onClosed).Forget();

    async Task ShowAsync(string zone, Action? onShown, Action<Result>? onClosed)
    {
        Result? assumed = null;
        RegisterClosedCallbackSafeResolver(result =>
        {
            // The player may have been away while it was still loading.
            if (!unit.IsShowing) return;
            // Set before End, since End lets the await below go on, and that looks at assumed
            // first.
            assumed = result;
            unit.End();
        });
        var end = await unit.ShowAsync(zone, () => TellShown(onShown));
        // An assumed result wins, and CloseAsync is then skipped with its wait and its logs.
        // Without onClosed the argument isn't evaluated at all, so CloseAsync doesn't run then
        // either.
        onClosed?.Invoke(assumed ?? end switch
        {
            MaxEnd.Hidden => await CloseAsync(zone),
            MaxEnd.TooLate => Result.LOAD_TIMEOUT,
            _ => Result.SHOW_FAILED,
        });
    }

    static void TellShown(Action? onShown)
    {
        AdManager.Instance?.VideoAdShown = true;
        Platform.SetRecoverPoint("rewardvideoads");
        onShown?.Invoke();
    }

    async Task<Result> CloseAsync(string zone)
    {
        // Closed after 25 seconds without a reward, it waits up to one second for it; closed after
        // 6, it answers at once.
        if (!IsRewarded && !IsEarlyClose) await Frame.Until(() => IsRewarded, RewardDelay);
        Debugger.Log($"{TAG}] HandleOnAdClosedEvent isReward:{IsRewarded}, GapSeconds:{WatchingDuration}");
        LogClose(zone);
        return IsRewarded ? Result.COMPLETE_SHOW : Result.USER_CANCELED;
    }

    void LogClose(string zone)
    {
        unit.Network = MaxILRD.LastVideoImpressionData?.Network ?? unit.Network;
        unit.LogImpression(IsRewarded ? "success" : "fail", zone);
        if (IsEarlyClose) AnalyticsHelper.LogEvent("earlyclose", zone, unit.Network, WatchingDuration);
        // Without a reward the comparison with null is false, so only one that came after the
        // close is logged.
        if (unit.RewardedAt > unit.HiddenAt) AnalyticsHelper.LogEvent("delayreward", zone, unit.Network);
        unit.LogClick("rewardvideo", "rewardvideo");
    }
}
