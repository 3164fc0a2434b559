using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>A picture that is repeated without end under the node's rectangle, and can run along beneath it.</summary>
public sealed class Pattern : Graphic
{
    public const string Texture = "Picture";
    /// <summary>Degrees, anticlockwise.</summary>
    public const string Rotation = "_UVRotation";
    /// <summary>How much light it adds to itself and to what lies below; a plain picture if 0.</summary>
    public const string Shine = "_RefStrength";

    Sprite? sprite;
    Vector2 offset, run;

    public Picture? Picture { get; set; }
    public Material Material { get; set; } = new();

    /// <summary>It also moves by running along.</summary>
    internal override float Way => base.Way + (run * TileSize()).Length() * Flat.Scale(OnScreen);

    private protected override void Prepare(Sprites sprites)
    {
        var now = Material.OffsetOf(Texture);
        (run, offset) = (now - offset, now);
        if (Picture != null) sprite = sprites.Of(Picture, Sharpness(sprite, TileSize().X / Picture.Size.X));
    }

    Vector2 TileSize() => Node.Size / Material.TilingOf(Texture);

    private protected override void Describe(ref HashCode look)
    {
        look.Add(sprite?.Number);
        look.Add(offset);
        look.Add(Material.TilingOf(Texture));
        look.Add(Material.Number(Rotation));
        look.Add(Material.Number(Shine));
    }

    protected internal override void Draw(SKCanvas canvas, float alpha)
    {
        var size = Node.Size;
        if (sprite == null || size.X <= 0 || size.Y <= 0) return;
        var tile = TileSize();
        var angle = Material.Number(Rotation);
        // Turned about the middle, the corners reach further out than the sides.
        var reach = angle == 0 ? size / 2 : new Vector2(size.Length() / 2);
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, size.X, size.Y));
        canvas.Translate(size.X / 2, size.Y / 2);
        canvas.RotateDegrees(-angle);
        for (var y = First(reach.Y, size.Y / 2, tile.Y, -offset.Y); y < reach.Y; y += tile.Y)
            for (var x = First(reach.X, size.X / 2, tile.X, offset.X); x < reach.X; x += tile.X)
                Lay(canvas, x, y, tile, alpha);
        canvas.Restore();
    }

    /// <summary>Where the first row or column begins, from the middle.</summary>
    static float First(float reach, float half, float tile, float offset)
    {
        var start = -half - offset % 1 * tile;
        return start - MathF.Ceiling((start + reach) / tile) * tile;
    }

    void Lay(SKCanvas canvas, float x, float y, Vector2 tile, float alpha)
    {
        var brush = Run.Get<Brush>();
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(tile.X / Picture!.Size.X / sprite!.Scale, tile.Y / Picture.Size.Y / sprite.Scale);
        brush.Draw(canvas, sprite, isCopy: false, brush.Image(Color * Tint, alpha));
        if (Material.Number(Shine) is > 0 and var shine)
        {
            var light = brush.Image(Color * Tint, alpha * shine);
            light.BlendMode = SKBlendMode.Plus;
            brush.Draw(canvas, sprite, isCopy: false, light);
            light.BlendMode = SKBlendMode.SrcOver;
        }
        canvas.Restore();
    }
}
