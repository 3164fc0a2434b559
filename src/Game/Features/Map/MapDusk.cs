using System.Numerics;
using SkiaSharp;

namespace Fennoway.Game;

/// Dims the land around the play button: nothing that is cut off by the tabs looks out there.
static class MapDusk
{
    const float Width = 900, Height = 250, TabsHeight = 120;

    static readonly Picture Picture = Picture.Painted(Width, Height, canvas =>
    {
        var dusk = SKColor.Parse("#286E5A");
        using var fade = SKShader.CreateLinearGradient(default, new(0, Height), [dusk.WithAlpha(0), dusk.WithAlpha(145), dusk.WithAlpha(224)], [0, 0.6f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade };
        canvas.DrawPaint(paint);
    });

    public static Image Build() => new Node("Dusk") { Extent = new Vector2(Width, Height), Pivot = Side.Bottom }.At(0, TabsHeight, Side.Bottom)
        .Add<Image>(image => (image.Picture, image.Catches) = (Picture, false));
}
