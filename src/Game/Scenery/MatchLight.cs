using System.Numerics;
using SkiaSharp;

namespace Tessaro;

/// <summary>The flash in a slot that one of three leaves.</summary>
static class MatchLight
{
    const float Radius = 64, Seconds = 0.45f;
    const float RingWidth = 150, RingSeconds = 0.35f;

    static readonly Picture Glow = Picture.Painted(Radius * 2, Radius * 2, canvas =>
    {
        using var light = SKShader.CreateRadialGradient(new(Radius, Radius), Radius,
            [SKColors.White, SKColors.White.WithAlpha(170), SKColors.White.WithAlpha(0)], [0.15f, 0.45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        canvas.DrawCircle(Radius, Radius, Radius, paint);
    });

    static readonly Picture Ring = Picture.Painted(RingWidth, RingWidth, canvas =>
    {
        const float line = 8;
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = line, Color = SKColors.White };
        canvas.DrawCircle(RingWidth / 2, RingWidth / 2, (RingWidth - line) / 2, paint);
    });

    public static void Show(Node slot, ColorIndex color)
    {
        var root = new Node("MatchLight", slot) { LocalPosition = new Vector3(0, 0, 1) };
        var tint = Constants.UsableColors.Contains(color) ? Color.Between(KartColors.Base(color), Color.White, 0.45f) : Color.White;
        Grow(root, Glow, tint, 0.5f, 1.7f, Seconds);
        Grow(root, Ring, Color.White, 0.4f, 1.25f, RingSeconds);
        new Node("Sparks", root) { Extent = new Vector2(30) }.Add<Particles>(sparks =>
        {
            Kit.Sparks(sparks, 12);
            (sparks.Scale, sparks.Speed) = ((0.7f, 1.3f), (160, 420));
            sparks.Colors = [Color.White, Color.Of("#FFE05A"), tint];
        });
        root.DestroyAfter(900).Forget();
    }

    /// <summary>And fades meanwhile.</summary>
    static void Grow(Node root, Picture picture, Color color, float from, float to, float seconds)
    {
        var node = new Node("Light", root) { Extent = picture.Size, LocalScale = new Vector3(from) };
        var image = node.Add<Image>(i => (i.Picture, i.Color, i.Catches) = (picture, color, false));
        node.ScaleTo(to, seconds);
        image.FadeTo(0, seconds, Ease.InQuad);
    }
}
