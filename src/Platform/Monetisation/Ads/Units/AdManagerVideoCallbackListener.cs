namespace Pexmora.Promotion;

/// Who wants to hear of a video for a reward.
public sealed class AdManagerVideoCallbackListener
{
    public Action<bool>? OnAdLoad, OnAdClosed;
    public Action? OnAdShown;
    public Action<Video.Result>? OnRewarded;
}
