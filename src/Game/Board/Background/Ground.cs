using System.Numerics;
using SkiaSharp;

namespace Tessaro;

/// All that lies below the pieces, painted in one picture when a game starts: the road with its cells, and the garden around it.
public sealed class Ground : Component
{
    /// Larger than any screen, also when the play view is made smaller or swings in from the side.
    const float Width = 1080, Height = 1720;
    /// The lower edge of the road that the row of slots stands on.
    const float RoadEnd = 1390;

    Image picture = null!;

    /// Stands still while the board's cells are moved into the middle of the screen.
    public static Ground Build(Vector2 boardMiddle)
    {
        var node = new Node("Ground") { Extent = new Vector2(Width, Height), LocalPosition = new Vector3(-boardMiddle, 30) };
        return node.Add<Ground>(ground => ground.picture = node.Add<Image>(image => image.Catches = false));
    }

    public void Draw(View view, Theme theme)
    {
        var cell = Node.FromWorld(view.GetTileView(0, 0).Node.Position);
        var origin = new SKPoint(Width / 2 + cell.X - Constants.CellSize / 2, Height / 2 - cell.Y + Constants.CellSize / 2);
        var painter = new GroundPainter(GroundColors.Of(theme.themeType), origin, new SKRect(0, 0, Width, Height), RoadEnd);
        var lawn = painter.LawnAround(view.IsRoad);
        picture.Picture = Picture.Painted(Width, Height, canvas => painter.Paint(canvas, lawn));
    }
}
