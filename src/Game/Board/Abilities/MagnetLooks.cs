using System.Numerics;
using SkiaSharp;

namespace Tessaro;

/// <summary>What is seen of a magnet's pull.</summary>
static class MagnetLooks
{
    static readonly Picture Wave = Picture.Painted(180, 60, canvas =>
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 12, StrokeCap = SKStrokeCap.Round, Color = SKColors.White,
        };
        canvas.DrawArc(new SKRect(10, 10, 170, 170), 215, 110, false, paint);
    });

    static readonly Picture Bubble = Picture.Painted(120, 120, canvas =>
    {
        var (pink, white) = (SKColor.Parse("#FF7DB4"), SKColors.White);
        using var skin = SKShader.CreateRadialGradient(new SKPoint(60, 60), 56,
            [white.WithAlpha(20), white.WithAlpha(45), pink.WithAlpha(170), white.WithAlpha(230)], [0, 0.6f, 0.9f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = skin };
        canvas.DrawCircle(60, 60, 56, paint);
        using var gloss = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 7, StrokeCap = SKStrokeCap.Round, Color = white.WithAlpha(230),
        };
        canvas.DrawArc(new SKRect(18, 18, 102, 102), 190, 55, false, gloss);
    });

    /// <summary>Run from the board into the poles, smaller and smaller.</summary>
    public static Node Waves()
    {
        var waves = Kit.Box(0, 0).At(0, 420);
        waves.Add<Particles>(pull =>
        {
            pull.Pictures = [Wave];
            (pull.PerSecond, pull.Life, pull.Speed, pull.Direction) = (7, 0.55f, 560, 270);
            (pull.Scale, pull.Growth, pull.FadesFrom) = (2.1f, 0.4f, 0.5f);
            pull.Colors = [Color.White.Fade(0.65f), Color.Of("#FFB3D3").Fade(0.65f)];
        });
        return waves;
    }

    /// <summary>Around a piece that is lifted. One unit wide: whoever puts it there gives it its size.</summary>
    public static Node BuildShield()
    {
        var skin = new Node("Skin") { Extent = new Vector2(1.2f) };
        skin.Add<Image>(image => (image.Picture, image.Catches) = (Bubble, false));
        skin.Add<Upright>();
        var shield = new Node("Shield") { Extent = Vector2.One }.Holds(skin);
        shield.Add<Animator>().Has("Play", () =>
        {
            skin.LocalScale = Vector3.Zero;
            return new Sequence(skin)
                .Append(skin.ScaleTo(1.1f, 0.25f, Ease.OutBack))
                .Append(skin.ScaleTo(1, 0.2f).Loop(6, backAndForth: true));
        });
        return shield;
    }
}
