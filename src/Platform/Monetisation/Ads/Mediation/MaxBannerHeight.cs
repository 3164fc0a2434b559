/*
 * Turns the banner's height from dp into pixels for the device at hand, once, in the constructor.
 * A size other than AdaptiveBanner or None raises the assertion and leaves the height at 0.
 */
using KestromPlatform.Core;

namespace Pexmora.Promotion;

/// <summary>How much of the screen a banner takes.</summary>
public sealed class MaxBannerHeight
{
    public readonly float heightInPixel;

    public MaxBannerHeight(AdSize adSize)
    {
        Debugger.Log($"MaxBannerHeight] GetBannerHeightInPixel _ AdSize : {adSize}");
        if (adSize is AdSize.AdaptiveBanner or AdSize.None) heightInPixel = CalculateDPToPixelHeight(AdKit.Banners.Height);
        else Debugger.Assert(false, $"MaxBannerHeight] Mac는 AdaptiveBanner만 가능합니다. GetBannerHeightInPixel _ Not support AdSize : {adSize}");
    }

    public static AdSize GetDefaultAdSize() => AdSize.AdaptiveBanner;

    /// <summary>
    /// At 320 dpi, 50 dp make 100 pixels, but 106 on Android, where 3 dp are added first; iOS adds
    /// the bottom inset and drops the fraction.
    /// </summary>
    public static float CalculateDPToPixelHeight(float dp) =>
        ApplicationUtil.IsAndroid ? ConvertDPToPixel(dp + 3)
        : ApplicationUtil.IsIOS ? (int)(ConvertDPToPixel(dp) + Device.Info.Insets.Bottom)
        : ConvertDPToPixel(dp);

    public static float ConvertDPToPixel(float dp) => dp * Device.Info.Dpi / 160;
    public static float ConvertPixelToDP(float pixel) => pixel * 160 / Device.Info.Dpi;
}
