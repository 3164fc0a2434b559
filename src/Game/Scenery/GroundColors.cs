using SkiaSharp;

namespace Tessaro;

/// <summary>The ground of each theme. The floor stays light everywhere, so that karts look the same on it.
/// Sun and Shade lie over the garden from the upper left to the lower right.</summary>
sealed record GroundColors(
    SKColor Lawn, SKColor Stripe, SKColor Edge, SKColor Kerb, SKColor Wall, SKColor WallLow, SKColor Floor, SKColor Cell, SKColor Sun, SKColor Shade)
{
    static readonly GroundColors
        Normal = Of("#A3DA82", "#ABDF8B", "#58A558", "#FFF5E4", "#C9B2B4", "#8C7A92", "#BBC4DA", "#C6CEE1", "#FFF3B0", "#128A6A"),
        Hard = Of("#EFB58A", "#F4C099", "#B86A4B", "#FFF1DE", "#C9A0A0", "#8A6678", "#C3C1D6", "#CECCDF", "#FFF3B0", "#B4486E"),
        VeryHard = Of("#7A6CC4", "#8475CC", "#463A8C", "#E9E2FF", "#9D90CB", "#5B4F93", "#B3B9DA", "#BFC5E2", "#E3B8FF", "#1E2A8A");

    public static GroundColors Of(ThemeType theme) => theme switch
    {
        ThemeType.Hard => Hard,
        ThemeType.VeryHard => VeryHard,
        _ => Normal,
    };

    static GroundColors Of(params string[] colors)
    {
        var c = Array.ConvertAll(colors, SKColor.Parse);
        return new(c[0], c[1], c[2], c[3], c[4], c[5], c[6], c[7], c[8], c[9]);
    }
}
