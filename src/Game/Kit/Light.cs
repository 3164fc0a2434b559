using SkiaSharp;

namespace Fennoway.Game;

/// <summary>Light that no drawing can hold, because it fades out on all sides. What is white gets its colour from its image.</summary>
static class Light
{
    const float Radius = 256;
    const int Beams = 16;

    public static readonly Picture Rays = Picture.Painted(Radius * 2, Radius * 2, canvas =>
    {
        canvas.Translate(Radius, Radius);
        using var core = Glow(Radius * 0.7f, 1);
        using var outer = Glow(Radius, 0.72f);
        using var paint = new SKPaint { IsAntialias = true, Shader = core };
        canvas.DrawCircle(0, 0, Radius * 0.7f, paint);
        paint.Shader = outer;
        using var path = new SKPathBuilder();
        for (var i = 0; i < Beams; i++)
            path.AddPoly([default, On(i * MathF.Tau / Beams), On((i + 4 / 7f) * MathF.Tau / Beams)], true);
        using var beams = path.Detach();
        canvas.DrawPath(beams, paint);
    }, sharpest: 1.5f);

    /// <summary>Slanting, in the right half; the left half is clear.</summary>
    public static readonly Picture Streak = Picture.Painted(512, 64, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        foreach (var (left, width, strength) in new[] { (356, 34, 130), (402, 10, 90) })
        {
            using var path = new SKPathBuilder();
            path.AddPoly([new(left + 16, 0), new(left + 16 + width, 0), new(left - 16 + width, 64), new(left - 16, 64)], true);
            using var band = path.Detach();
            paint.Color = SKColors.White.WithAlpha((byte)strength);
            canvas.DrawPath(band, paint);
        }
    });

    /// <summary>Full in its middle, nothing at its edge.</summary>
    public static readonly Picture Halo = Picture.Painted(Radius * 2, Radius * 2, canvas =>
    {
        using var fade = SKShader.CreateRadialGradient(new(Radius, Radius), Radius, [SKColors.White, SKColors.White.WithAlpha(0)], [0.4f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade };
        canvas.DrawPaint(paint);
    });

    /// <summary>The deep blue in which gains shine, a little larger than the largest screen.</summary>
    public static readonly Picture Night = Picture.Painted(884, 1564, canvas =>
    {
        SKColor[] steps = [SKColor.Parse("#3C55E4"), SKColor.Parse("#2A3BB0"), SKColor.Parse("#1A2260"), SKColor.Parse("#141A42")];
        using var glow = SKShader.CreateRadialGradient(new(442, 782), 1200, steps, [0, 0.3f, 0.7f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = glow };
        canvas.DrawPaint(paint);
    });

    static SKPoint On(float angle) => new(Radius * MathF.Cos(angle), Radius * MathF.Sin(angle));

    static SKShader Glow(float radius, float strength) => SKShader.CreateRadialGradient(default, radius,
        [SKColors.White.WithAlpha((byte)(strength * 255)), SKColors.White.WithAlpha(0)], [0.1f, 1], SKShaderTileMode.Clamp);
}
