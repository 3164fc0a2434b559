namespace Pexmora.Promotion;

public sealed class AdManager
{
    /// None while there are no ads.
    public static AdManager? Instance => null;

    public bool Running => false;
    public BannerInst BannerInst { get; } = new();

    public void Run(int mode) { }
    /// None for so many seconds from now.
    public void SkipInterstitial(float seconds) { }
    public bool IsPossibleToShowInterstitial(string zone, bool isEnter) => false;
    public void ShowInterstitial(string zone, bool isEnter, Action<Interstitial.Result>? onClose = null) => onClose?.Invoke(Interstitial.Result.NOT_POSSIBLE_TO_SHOW);
    public bool IsPossibleToShowVideo() => false;
    public void ShowVideo(string zone, Action<Video.Result>? onClose) => onClose?.Invoke(Video.Result.NOT_POSSIBLE_TO_SHOW);
    public void ShowBanner() { }
    public void HideBanner() { }
    public void Stop() { }
}
