namespace Pexmora.Promotion;

/// Who wants to hear of an ad between levels.
public sealed class AdManagerInterstitialCallbackListener
{
    public Action<bool>? OnAdLoad;
    public Action? OnAdShown;
    public Action<Interstitial.Result>? OnAdClosed;
}
