using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>The masks and fading groups that are open on the canvas while the list is drawn.</summary>
sealed class ScopeStack
{
    readonly record struct Open(DrawScope Scope, int SaveCount, float Alpha);

    readonly List<Open> open = [];
    readonly SKPaint fade = new();
    readonly SKPaint inside = new() { BlendMode = SKBlendMode.DstIn }, outside = new() { BlendMode = SKBlendMode.DstOut };
    SKCanvas canvas = null!;
    SKMatrix toPixels;

    public void Begin(SKCanvas onto, in SKMatrix pixels) => (canvas, toPixels) = (onto, pixels);

    /// <summary>Closes and opens what is needed for the first of the items; answers the alpha that is left for it alone.</summary>
    public float Enter(ReadOnlySpan<DrawItem> items)
    {
        var scope = items[0].Scope;
        while (open.Count > 0 && !Holds(scope, open[^1].Scope)) Close();
        if (scope != null) OpenUpTo(scope, items);
        return open.Count == 0 ? 1 : open[^1].Alpha;
    }

    public void End()
    {
        while (open.Count > 0) Close();
    }

    static bool Holds(DrawScope? inner, DrawScope outer)
    {
        while (inner != null && inner.Depth > outer.Depth) inner = inner.Outer;
        return inner == outer;
    }

    void OpenUpTo(DrawScope scope, ReadOnlySpan<DrawItem> items)
    {
        if (open.Count >= scope.Depth) return;
        if (scope.Outer != null) OpenUpTo(scope.Outer, items);
        var alpha = open.Count == 0 ? 1 : open[^1].Alpha;
        var count = canvas.SaveCount;
        if (scope.Mask is { } mask) Cut(scope, mask);
        else alpha = Fade(scope, alpha * scope.Group!.Alpha, items);
        open.Add(new Open(scope, count, alpha));
    }

    /// <summary>What lies over each other fades as one; a single graphic needs no layer for that.</summary>
    float Fade(DrawScope scope, float alpha, ReadOnlySpan<DrawItem> items)
    {
        if (alpha >= 0.998f || items.Length == 1 || !Holds(items[1].Scope, scope)) return alpha;
        fade.Color = Color.White.Fade(alpha);
        canvas.ResetMatrix();
        // Without its bounds a layer is as large as the canvas.
        canvas.SaveLayer(Around(scope, items), fade);
        return 1;
    }

    /// <summary>What those of them that belong to it cover on the window.</summary>
    static SKRect Around(DrawScope scope, ReadOnlySpan<DrawItem> items)
    {
        var around = SKRect.Empty;
        foreach (ref readonly var item in items)
        {
            // One or the other may be out of sight.
            if (Holds(item.Scope, scope) && item.Graphic.Shown.Area is { IsEmpty: false } area) around = around.IsEmpty ? area : SKRect.Union(around, area);
        }
        return around;
    }

    void Cut(DrawScope scope, Mask mask)
    {
        canvas.Save();
        canvas.SetMatrix(Flat.Join(toPixels, scope.Place));
        var area = SKRect.Create(scope.Size.X, scope.Size.Y);
        if (mask.Shape != null)
        {
            if (!mask.ShowsOutside) canvas.ClipRect(area, antialias: true);
            canvas.SaveLayer();
        }
        else
        {
            var way = mask.ShowsOutside ? SKClipOperation.Difference : SKClipOperation.Intersect;
            if (mask.Radius > 0) canvas.ClipRoundRect(mask.Outline(area), way, antialias: true);
            else canvas.ClipRect(area, way, antialias: true);
        }
    }

    void Close()
    {
        var (scope, count, _) = open[^1];
        open.RemoveAt(open.Count - 1);
        if (scope.Mask is { Shape: { } shape } mask) Stamp(scope, shape, mask.ShowsOutside ? outside : inside);
        canvas.RestoreToCount(count);
    }

    /// <summary>Leaves of the layer only what the shape covers, or what it does not.</summary>
    void Stamp(DrawScope scope, Picture shape, SKPaint way)
    {
        var place = Flat.Join(toPixels, scope.Place);
        canvas.SetMatrix(place);
        canvas.Scale(scope.Size.X / shape.Size.X, scope.Size.Y / shape.Size.Y);
        var sprites = Run.Get<Sprites>();
        var sprite = sprites.Of(shape, Flat.Scale(place) * scope.Size.X / shape.Size.X);
        sprites.Paint();
        canvas.DrawImage(sprite.Sheet.Image, sprite.Source, sprite.Reach, Brush.Smooth, way);
    }
}
