namespace Pexmora.Promotion;

/// <summary>Who wants to hear of a banner.</summary>
public sealed class AdManagerCallbackListener
{
    public Action<bool>? OnAdLoad, OnAdClosed, OnRewarded;
    public Action? OnAdShown;
}
