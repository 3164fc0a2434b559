namespace Pexmora.Promotion;

/// Who wants to hear of a banner.
public sealed class AdManagerCallbackListener
{
    public Action<bool>? OnAdLoad, OnAdClosed, OnRewarded;
    public Action? OnAdShown;
}
