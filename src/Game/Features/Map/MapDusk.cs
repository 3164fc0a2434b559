using System.Numerics;
using SkiaSharp;

namespace Fennoway.Game;

/// <summary>Dims the land around the play button and behind the bars at the top: nothing that they cut off looks out there.</summary>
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

    public static Image AboveTabs() => Build().At(0, TabsHeight, Side.Bottom);

    /// <summary>Lower, so that the sign below the bars stands in the sun.</summary>
    public static Image BehindBars()
    {
        var dusk = Build().At(0, 0, Side.Top);
        dusk.Node.LocalScale = new Vector3(1, -0.56f, 1);
        return dusk;
    }

    static Image Build() => new Node("Dusk") { Extent = new Vector2(Width, Height), Pivot = Side.Bottom }
        .Add<Image>(image => (image.Picture, image.Catches) = (Picture, false));
}
