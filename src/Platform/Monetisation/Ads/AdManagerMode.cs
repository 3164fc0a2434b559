namespace Pexmora.Promotion;

/// <summary>The kinds of ads that `AdManager.Run` starts.</summary>
public static class AdManagerMode
{
    public const int Banner = 1, Interstitial = 16, Video = 256;
    public const int All = Banner | Interstitial | Video;
}
