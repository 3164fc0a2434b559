using System.Numerics;
using SkiaSharp;

namespace Tessaro;

/// <summary>A closed cell that is seen by itself, as in the level editor: four quarters of lawn with a kerb towards the open cells.</summary>
sealed class TileBlock : Component
{
    /// <summary>Blocks stand a little apart, so that each can be told.</summary>
    const float Half = Constants.CellSize * 0.9f / 2;
    /// <summary>Quarters overlap a little, else the ground shines through between them.</summary>
    const float Side = Half + 1;
    const float Kerb = 5, Round = 13;

    sealed class Looks
    {
        public readonly Dictionary<(TilePart, bool, ThemeType), Picture> Pictures = [];
    }

    readonly Image[] images = new Image[4];

    public static TileBlock Build()
    {
        var root = Kit.Box(Half * 2, Half * 2);
        root.Name = "tile";
        return root.Add<TileBlock>(block =>
        {
            foreach (ref var image in block.images.AsSpan())
            {
                image = new Node("Quarter") { Extent = new Vector2(Side) }.Add<Image>(quarter => quarter.Catches = false);
                root.Holds(image);
            }
        });
    }

    public void Show(TileQuadrantView[] quadrants)
    {
        for (var i = 0; i < images.Length; i++)
        {
            var (quadrant, node) = (quadrants[i], images[i].Node);
            var (sin, cos) = MathF.SinCos((45 - quadrant.CornerAngle) * MathF.PI / 180);
            node.LocalPosition = new Vector3(MathF.Sign(cos), MathF.Sign(sin), 0) * (Half - Side / 2);
            node.LocalAngles = new Vector3(0, 0, -quadrant.Angle);
            images[i].Picture = PictureOf(quadrant);
        }
    }

    static Picture PictureOf(TileQuadrantView quadrant)
    {
        var look = (quadrant.Part, quadrant.IsCircuitline, quadrant.Theme?.themeType ?? ThemeType.Normal);
        var pictures = Run.Get<Looks>().Pictures;
        if (!pictures.TryGetValue(look, out var picture))
            pictures[look] = picture = Picture.Painted(Side, Side, canvas => Paint(canvas, look.Part, look.IsCircuitline, GroundColors.Of(look.Item3)));
        return picture;
    }

    /// <summary>The corner of the cell is at the upper right, an edge on the right.</summary>
    static void Paint(SKCanvas canvas, TilePart part, bool isCircuitline, GroundColors colors)
    {
        using var lawn = new SKPaint { IsAntialias = true, Color = colors.Lawn };
        // Where karts leave the board the kerb is dark.
        using var kerb = new SKPaint { IsAntialias = true, Color = isCircuitline ? colors.WallLow : colors.Kerb };
        canvas.ClipRect(new SKRect(0, 0, Side, Side));
        canvas.DrawPaint(part is TilePart.Edge ? kerb : lawn);
        switch (part)
        {
            case TilePart.Edge:
                canvas.DrawRect(0, 0, Side - Kerb, Side, lawn);
                break;
            case TilePart.Incorner:
                canvas.DrawRect(Side - Kerb, 0, Kerb, Kerb, kerb);
                break;
            case TilePart.Corner:
                canvas.Clear();
                canvas.DrawRoundRect(-Side, 0, 2 * Side, 2 * Side, Round, Round, kerb);
                canvas.DrawRoundRect(-Side, Kerb, 2 * Side - Kerb, 2 * Side, Round - Kerb, Round - Kerb, lawn);
                break;
        }
    }
}
