/*
 * Hands loading and showing to a MaxUnit and turns its MaxEnd into the Result that callers know.
 * Show returns without waiting for the ad; ShowAsync awaits the end, logs it if the ad was hidden,
 * then calls onClosed.
 */
namespace Pexmora.Promotion;

/// <summary>The mediation's ad between two levels.</summary>
public sealed class MaxInterstitialImpl : Interstitial
{
    const string TAG = nameof(MaxInterstitialImpl);

    readonly MaxUnit unit;

    public MaxInterstitialImpl(string key)
    {
        // The wait doubles with the failures: 1 gives 2, 3 give 8, and from 6 on it stays at 64.
        unit = new MaxUnit(TAG, AdKit.Interstitials, key, AdType) { RetryAfter = failures => MathF.Pow(2, Math.Min(6, failures)), ReloadAfter = 2 };
        Initialize();
    }

    public override void Initialize() => Debugger.Log($"{TAG}] Initialize()");
    public override bool IsLoadedImpl(string zone) => unit.IsLoaded;
    public override bool IsLoadableImpl() => unit.IsLoadable;
    public override void Load(Action<bool>? onLoaded) => unit.Load(onLoaded);
    public override void Destroy() => unit.Destroy();
    public override string GetNetworkAdapterName() => unit.Network;

    public override void Show(string zone, Action? onShown, Action<Result>? onClosed) => ShowAsync(zone, onShown, onClosed).Forget();

    async Task ShowAsync(string zone, Action? onShown, Action<Result>? onClosed)
    {
        var end = await unit.ShowAsync(zone, onShown);
        if (end == MaxEnd.Hidden) LogClose(zone);
        // DisplayFailed also gives CLOSED, though only Hidden is logged.
        onClosed?.Invoke(end is MaxEnd.NotLoaded or MaxEnd.TooLate ? Result.SHOW_FAILED : Result.CLOSED);
    }

    void LogClose(string zone)
    {
        // Without a revenue report, the name the unit already holds stays.
        unit.Network = MaxILRD.LastInterstitialImpressionData?.Network ?? unit.Network;
        unit.LogImpression(unit.IsClicked ? "success" : "fail", zone);
        unit.LogClick("interstitial", zone);
    }
}
