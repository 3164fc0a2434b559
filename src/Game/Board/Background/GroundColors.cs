using SkiaSharp;

namespace Tessaro;

/// The ground of each theme. The floor stays light everywhere, so that karts look the same on it.
sealed record GroundColors(SKColor Lawn, SKColor Stripe, SKColor Edge, SKColor Kerb, SKColor Wall, SKColor WallLow, SKColor Floor, SKColor Cell)
{
    static readonly GroundColors
        Normal = Of("#A3DA82", "#ABDF8B", "#58A558", "#FFF5E4", "#C9B2B4", "#8C7A92", "#BBC4DA", "#C6CEE1"),
        Hard = Of("#EFB58A", "#F4C099", "#B86A4B", "#FFF1DE", "#C9A0A0", "#8A6678", "#C3C1D6", "#CECCDF"),
        VeryHard = Of("#7A6CC4", "#8475CC", "#463A8C", "#E9E2FF", "#9D90CB", "#5B4F93", "#B3B9DA", "#BFC5E2");

    public static GroundColors Of(ThemeType theme) => theme switch
    {
        ThemeType.Hard => Hard,
        ThemeType.VeryHard => VeryHard,
        _ => Normal,
    };

    static GroundColors Of(string lawn, string stripe, string edge, string kerb, string wall, string wallLow, string floor, string cell) => new(
        SKColor.Parse(lawn), SKColor.Parse(stripe), SKColor.Parse(edge), SKColor.Parse(kerb),
        SKColor.Parse(wall), SKColor.Parse(wallLow), SKColor.Parse(floor), SKColor.Parse(cell));
}
