using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

public enum FillWay { Right, Left, Up, Down, Clockwise, Anticlockwise }

/// <summary>A picture over the node's rectangle; without one, a plain colour.</summary>
public class Image : Graphic
{
    Sprite? sprite, shadow;
    Picture? drawn;

    public Picture? Picture { get; set; }
    /// <summary>Falls to the lower right of the screen, also while the node turns.</summary>
    public Shadow? Shadow { get; set; }
    /// <summary>Left, top, right and bottom borders that keep their size when it is stretched.</summary>
    public (float Left, float Top, float Right, float Bottom)? Slices { get; set; }
    /// <summary>The share that is seen, from 0 to 1.</summary>
    public float Fill { get; set; } = 1;
    public FillWay FillWay { get; set; }

    /// <summary>Makes the node as large as the picture.</summary>
    public void FitToPicture() => Node.Size = Picture?.Size ?? Node.Size;

    internal override bool IsOpaque => Picture == null && Fill >= 1 && Color.A * Tint.A >= 1;
    internal override bool IsInvisible => base.IsInvisible || Fill <= 0;

    internal override SKRect Reach
    {
        get
        {
            var reach = base.Reach;
            if (SeenShadow is not { } s) return reach;
            // It falls the same way on the screen, and so any way from a node that turns.
            var beyond = MathF.Sqrt(s.Right * s.Right + s.Down * s.Down) + s.Blur * 3;
            reach.Inflate(beyond, beyond);
            return reach;
        }
    }

    private protected override float Coarseness => Picture == null || sprite == null ? 1 : MathF.Max(1, Flat.Scale(OnScreen) * MathF.Sqrt(Stretch().X * Stretch().Y) / sprite.Scale);

    Shadow? SeenShadow => Shadow is { Blur: > 0 } && Renderer.IsPlain ? null : Shadow;

    private protected override void Prepare(Sprites sprites)
    {
        if (Picture == null) return;
        if (drawn != Picture) (drawn, sprite) = (Picture, null);
        var stretch = Slices == null ? Stretch() : Vector2.One;
        var mean = MathF.Sqrt(MathF.Abs(stretch.X * stretch.Y));
        if (mean <= 0) return;
        var scale = MathF.Min(Sharpness(sprite, mean), Picture.Sharpest);
        sprite = sprites.Of(Picture, scale);
        shadow = SeenShadow is { } s ? sprites.ShadowOf(Picture, scale, s.Blur / mean, s.Color) : null;
    }

    private protected override void Describe(ref HashCode look)
    {
        look.Add(Picture == null ? 0 : sprite?.Number);
        look.Add(shadow?.Number);
        look.Add(Shadow);
        look.Add(Slices);
        look.Add(Fill);
        look.Add(FillWay);
    }

    protected internal override void Draw(SKCanvas canvas, float alpha)
    {
        var size = Node.Size;
        if (size.X <= 0 || size.Y <= 0) return;
        var cut = Fill < 1;
        if (cut)
        {
            canvas.Save();
            Fills.Clip(canvas, FillWay, Fill, size);
        }
        if (Picture == null) canvas.DrawRect(0, 0, size.X, size.Y, Run.Get<Brush>().Plain(Color * Tint, alpha));
        else if (sprite != null) DrawPicture(canvas, alpha);
        if (cut) canvas.Restore();
    }

    void DrawPicture(SKCanvas canvas, float alpha)
    {
        var brush = Run.Get<Brush>();
        if (shadow != null && Shadow is { } s)
        {
            var scale = Flat.Scale(OnScreen);
            Lay(canvas, shadow, brush.Image(Color.White, alpha * Color.A * Tint.A), new SKPoint(s.Right * scale, s.Down * scale));
        }
        Lay(canvas, sprite!, brush.Image(Color * Tint, alpha), default);
    }

    void Lay(SKCanvas canvas, Sprite what, SKPaint paint, SKPoint shift)
    {
        if (Slices is { } slices)
        {
            canvas.SetMatrix(PlaceOf(default, shift));
            Nine.Draw(canvas, what, Node.Size, Picture!.Size, slices, paint);
            return;
        }
        var stretch = Stretch();
        Put(canvas, what, default, stretch.X, stretch.Y, paint, shift);
    }

    Vector2 Stretch() => Node.Size / Picture!.Size;
}
