namespace Pexmora.Promotion;

/// Shows ads. There are none yet; with the developer's cheats on, every video for a reward counts as watched at once.
public sealed class AdManager
{
    static readonly AdManager standIn = new();

    /// None while there are no ads.
    public static AdManager? Instance => Profile.IsEnableCheat ? standIn : null;

    public bool Running => false;
    public BannerInst BannerInst { get; } = new();

    public void Run(int mode) { }
    /// None for so many seconds from now.
    public void SkipInterstitial(float seconds) { }
    public bool IsPossibleToShowInterstitial(string zone, bool isEnter) => false;
    public void ShowInterstitial(string zone, bool isEnter, Action<Interstitial.Result>? onClose = null) => onClose?.Invoke(Interstitial.Result.NOT_POSSIBLE_TO_SHOW);
    public bool IsPossibleToShowVideo() => true;
    public void ShowVideo(string zone, Action<Video.Result>? onClose) => CloseNextFrame(onClose).Forget();
    public void ShowBanner() { }
    public void HideBanner() { }
    public void Stop() { }

    static async Task CloseNextFrame(Action<Video.Result>? onClose)
    {
        await Frame.Next();
        onClose?.Invoke(Video.Result.COMPLETE_SHOW);
    }
}
