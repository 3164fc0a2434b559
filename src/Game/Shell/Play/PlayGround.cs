using System.Numerics;
using SkiaSharp;
using Tessaro;

namespace Pages;

/// <summary>Joins two boards while one follows the other: the lawn above, and the road on which the row of slots stands.
/// It is as large on the screen as they are, so all its measures are theirs.</summary>
sealed class PlayGround : Component
{
    const float Width = 900, Height = Ground.Height;
    /// <summary>So many cells a side lane goes on beyond its board.</summary>
    const int LaneEnd = 2;
    /// <summary>Out of the picture, so that nobody sees the lawn end.</summary>
    const float Beyond = 60;

    Image picture = null!;

    public static PlayGround Build()
    {
        var node = new Node("Ground") { Extent = new Vector2(Width, Height), Active = false };
        var image = node.Add<Image>();
        return node.Add<PlayGround>(ground => ground.picture = image);
    }

    /// <summary>Their middles are that far apart.</summary>
    public void Join(View left, View right, float distance, ThemeType theme)
    {
        Node.LocalScale = right.Node.LocalScale;
        var gap = distance / Node.LocalScale.X - Ground.Width;
        var (start, end) = ((Width - gap) / 2, (Width + gap) / 2);
        var (from, to) = (new SKPoint(start, ExitOf(left)), new SKPoint(end, ExitOf(right)));
        var exit = Exit(from, to);
        var lawn = Lawn(exit, Lanes(left, Constants.Width, from), Lanes(right, -1, to));
        picture.Picture = Picture.PaintedAhead(Width, Height, Node.WorldScale.Y, canvas =>
        {
            var colors = GroundColors.Of(theme);
            canvas.DrawColor(colors.Floor);
            GroundPainter.PaintFinish(canvas, exit);
            GardenPainter.Between(colors, Ground.Width, start, end).Paint(canvas, lawn);
        });
    }

    /// <summary>The lower edge of a board's last row, from the upper edge of the picture.</summary>
    static float ExitOf(View board)
    {
        var cell = board.GetTileView(0, 0).Node;
        return Height / 2 - (cell.Position.Y - board.Node.Position.Y) / board.Node.WorldScale.Y + Constants.CellSize / 2;
    }

    /// <summary>From that of one board to that of the other.</summary>
    static SKPath Exit(SKPoint from, SKPoint to)
    {
        var middle = (from.X + to.X) / 2;
        using var path = new SKPathBuilder();
        path.MoveTo(-Beyond, from.Y);
        path.LineTo(from.X, from.Y);
        path.CubicTo(middle, from.Y, middle, to.Y, to.X, to.Y);
        path.LineTo(Width + Beyond, to.Y);
        return path.Detach();
    }

    static SKPath Lawn(SKPath exit, params ReadOnlySpan<SKPath> lanes)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(-Beyond, -Beyond);
        path.AddPath(exit, SKPathAddMode.Extend);
        path.LineTo(Width + Beyond, -Beyond);
        path.Close();
        path.AddRect(new SKRect(-Beyond, Ground.RoadEnd, Width + Beyond, Height + Beyond));
        var lawn = path.Detach();
        foreach (var lane in lanes) lawn = lawn.Op(lane, SKPathOp.Difference);
        return lawn;
    }

    /// <summary>Where trucks leave a board on that side.</summary>
    static SKPath Lanes(View board, int column, SKPoint exit) =>
        LawnOutline.Trace((_, y) => board.IsRoad(column, y), new SKRectI(-LaneEnd, 0, LaneEnd, Constants.Height), exit);
}
