using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Sums with flat matrices, without calls into the drawing library.</summary>
static class Flat
{
    /// <summary>First b, then a.</summary>
    public static SKMatrix Join(in SKMatrix a, in SKMatrix b) => new(
        a.ScaleX * b.ScaleX + a.SkewX * b.SkewY + a.TransX * b.Persp0,
        a.ScaleX * b.SkewX + a.SkewX * b.ScaleY + a.TransX * b.Persp1,
        a.ScaleX * b.TransX + a.SkewX * b.TransY + a.TransX * b.Persp2,
        a.SkewY * b.ScaleX + a.ScaleY * b.SkewY + a.TransY * b.Persp0,
        a.SkewY * b.SkewX + a.ScaleY * b.ScaleY + a.TransY * b.Persp1,
        a.SkewY * b.TransX + a.ScaleY * b.TransY + a.TransY * b.Persp2,
        a.Persp0 * b.ScaleX + a.Persp1 * b.SkewY + a.Persp2 * b.Persp0,
        a.Persp0 * b.SkewX + a.Persp1 * b.ScaleY + a.Persp2 * b.Persp1,
        a.Persp0 * b.TransX + a.Persp1 * b.TransY + a.Persp2 * b.Persp2);

    public static SKPoint Point(in SKMatrix m, float x, float y)
    {
        var w = m.Persp0 * x + m.Persp1 * y + m.Persp2;
        return new SKPoint((m.ScaleX * x + m.SkewX * y + m.TransX) / w, (m.SkewY * x + m.ScaleY * y + m.TransY) / w);
    }

    /// <summary>The upright rectangle around a mapped one.</summary>
    public static SKRect Bounds(in SKMatrix m, in SKRect r)
    {
        SKPoint a = Point(m, r.Left, r.Top), b = Point(m, r.Right, r.Top), c = Point(m, r.Right, r.Bottom), d = Point(m, r.Left, r.Bottom);
        return new SKRect(
            Math.Min(Math.Min(a.X, b.X), Math.Min(c.X, d.X)), Math.Min(Math.Min(a.Y, b.Y), Math.Min(c.Y, d.Y)),
            Math.Max(Math.Max(a.X, b.X), Math.Max(c.X, d.X)), Math.Max(Math.Max(a.Y, b.Y), Math.Max(c.Y, d.Y)));
    }

    /// <summary>How much larger things become: the mean of both directions.</summary>
    public static float Scale(in SKMatrix m) => MathF.Sqrt(MathF.Abs(m.ScaleX * m.ScaleY - m.SkewX * m.SkewY)) / MathF.Abs(m.Persp2);

    public static bool IsUpright(in SKMatrix m) =>
        m.SkewX == 0 && m.SkewY == 0 && m.Persp0 == 0 && m.Persp1 == 0 && m.Persp2 == 1 && m.ScaleX > 0 && m.ScaleY > 0;
}
