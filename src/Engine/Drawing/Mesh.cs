using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>A surface that the game builds from points and triangles, with a colour at each point or a picture laid over it.</summary>
public sealed class Mesh : Graphic
{
    readonly SKPaint paint = new() { IsAntialias = true };
    Vector3[] points = [];
    Vector2[] shares = [];
    Color[] colors = [];
    ushort[] triangles = [];
    SKVertices? built;
    SKShader? shader;
    Sprite? sprite;
    SKRect reach;

    public Picture? Picture { get; set; }

    /// <summary>Points from the node's pivot, y up; three of their numbers for each triangle.
    /// The shares tell for each point its place on the picture, (0, 0) at the lower left.</summary>
    public void Set(ReadOnlySpan<Vector3> points, ReadOnlySpan<int> triangles, ReadOnlySpan<Color> colors = default, ReadOnlySpan<Vector2> shares = default)
    {
        (this.points, this.colors, this.shares) = (points.ToArray(), colors.ToArray(), shares.ToArray());
        this.triangles = Array.ConvertAll(triangles.ToArray(), i => checked((ushort)i));
        reach = SKRect.Empty;
        foreach (var p in this.points) reach.Union(SKRect.Create(p.X - 1, -p.Y - 1, 2, 2));
        Forget();
    }

    internal override bool IsInvisible => triangles.Length == 0 || base.IsInvisible;

    internal override SKRect Reach
    {
        get
        {
            var area = reach;
            area.Offset(Pivot);
            return area;
        }
    }

    SKPoint Pivot => new(Node.Pivot.X * Node.Size.X, (1 - Node.Pivot.Y) * Node.Size.Y);

    private protected override void Prepare(Sprites sprites)
    {
        var wanted = Picture == null || shares.Length == 0 ? null : sprites.Of(Picture, Sharpness(sprite, 1));
        if (built != null && wanted == sprite) return;
        Forget();
        sprite = wanted;
        var places = Array.ConvertAll(points, p => new SKPoint(p.X, -p.Y));
        var tints = colors.Length == points.Length ? Array.ConvertAll(colors, c => (SKColor)c) : null;
        built = SKVertices.CreateCopy(SKVertexMode.Triangles, places, sprite == null ? null : OnSheet(sprite), tints, triangles);
    }

    SKPoint[] OnSheet(Sprite on) => Array.ConvertAll(shares, s => new SKPoint(
        on.Zero.X + s.X * Picture!.Size.X * on.Scale, on.Zero.Y + (1 - s.Y) * Picture.Size.Y * on.Scale));

    protected internal override void Draw(SKCanvas canvas, float alpha)
    {
        if (built == null) return;
        // Not before its picture is painted: the graphics card would keep the sheet as it was.
        paint.Shader = shader ??= sprite?.Sheet.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Brush.Smooth);
        var pivot = Pivot;
        canvas.Translate(pivot.X, pivot.Y);
        var look = Run.Get<Brush>().Image(Color * Tint, alpha);
        (paint.Color, paint.ColorFilter) = (colors.Length > 0 || sprite != null ? look.Color : (Color * Tint).Fade(Color.A * Tint.A * alpha), look.ColorFilter);
        // Colours of the points are multiplied with the picture; without one they stand alone.
        canvas.DrawVertices(built, sprite == null ? SKBlendMode.Dst : SKBlendMode.Modulate, paint);
    }

    void Forget()
    {
        paint.Shader = null;
        shader?.Dispose();
        built?.Dispose();
        (shader, built) = (null, null);
    }

    protected internal override void WhenDestroyed() => Forget();
}
