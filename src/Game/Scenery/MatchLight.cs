using System.Numerics;
using SkiaSharp;

namespace Tessaro;

/// The flash in a slot that one of three leaves.
static class MatchLight
{
    const float Radius = 64, Seconds = 0.4f;

    static readonly Picture Glow = Picture.Painted(Radius * 2, Radius * 2, canvas =>
    {
        using var light = SKShader.CreateRadialGradient(new(Radius, Radius), Radius,
            [SKColors.White, SKColors.White.WithAlpha(170), SKColors.White.WithAlpha(0)], [0.15f, 0.45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        canvas.DrawCircle(Radius, Radius, Radius, paint);
    });

    public static void Show(Node slot, ColorIndex color)
    {
        var root = new Node("MatchLight", slot) { LocalPosition = new Vector3(0, 0, 1) };
        var tint = Constants.UsableColors.Contains(color) ? Color.Between(KartColors.Base(color), Color.White, 0.45f) : Color.White;
        var glow = new Node("Glow", root) { Extent = new Vector2(Radius * 2), LocalScale = new Vector3(0.5f) };
        var image = glow.Add<Image>(i => (i.Picture, i.Color, i.Catches) = (Glow, tint, false));
        new Node("Sparks", root) { Extent = new Vector2(30) }.Add<Particles>(sparks =>
        {
            Kit.Sparks(sparks, 7);
            sparks.Colors = [Color.White, Color.Of("#FFE05A"), tint];
        });
        glow.ScaleTo(1.5f, Seconds);
        image.FadeTo(0, Seconds, Ease.InQuad);
        root.DestroyAfter(900).Forget();
    }
}
