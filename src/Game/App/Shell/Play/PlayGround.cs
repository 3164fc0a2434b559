using System.Numerics;
using SkiaSharp;
using Tessaro;

namespace Pages;

/// Joins two boards while one follows the other: the lawn above, and the road on which the row of slots stands.
sealed class PlayGround : Component
{
    const float Width = 900, Height = 1560;
    /// Between them the edge of the lawn goes from the exit of one board to that of the other.
    const float BendStart = 220, BendEnd = 680;
    /// The mower went on from one board to the next.
    static readonly SKPoint StripeStart = new(-104.6f, -80);
    /// From the cool right edge of one board back to the warm left edge of the next.
    static readonly (SKPoint Warm, SKPoint Cool) Light = (new SKPoint(220, -490), new SKPoint(-704, 253));
    /// The lower edge of the road, from the middle of a board.
    const float RoadEnd = -530;

    Image picture = null!;

    public static PlayGround Build()
    {
        var node = new Node("Ground") { Extent = new Vector2(Width, Height), Active = false };
        var image = node.Add<Image>();
        return node.Add<PlayGround>(ground => ground.picture = image);
    }

    public void Join(View left, View right, ThemeType theme)
    {
        var (from, to, end) = (ExitOf(left), ExitOf(right), Height / 2 - RoadEnd * right.Node.WorldScale.Y);
        picture.Picture = Picture.PaintedAhead(Width, Height, scale: 1, canvas =>
        {
            var colors = GroundColors.Of(theme);
            canvas.DrawColor(colors.Floor);
            using var exit = Exit(from, to);
            GroundPainter.PaintFinish(canvas, exit);
            using var lawn = Lawn(from, to, end);
            new GardenPainter(colors) { StripeStart = StripeStart, Light = Light }.Paint(canvas, lawn);
        });
    }

    static SKPath Exit(float from, float to)
    {
        const float middle = (BendStart + BendEnd) / 2;
        using var path = new SKPathBuilder();
        path.MoveTo(0, from);
        path.LineTo(BendStart, from);
        path.CubicTo(middle, from, middle, to, BendEnd, to);
        path.LineTo(Width, to);
        return path.Detach();
    }

    /// The lower edge of a board's last row, from the upper edge of the picture.
    static float ExitOf(View board)
    {
        var cell = board.GetTileView(0, 0).Node;
        return Height / 2 - (cell.Position.Y - board.Node.Position.Y - Constants.CellSize / 2 * cell.WorldScale.Y);
    }

    static SKPath Lawn(float from, float to, float end)
    {
        const float beyond = 60, middle = (BendStart + BendEnd) / 2;
        using var path = new SKPathBuilder();
        path.MoveTo(-beyond, -beyond);
        path.LineTo(Width + beyond, -beyond);
        path.LineTo(Width + beyond, to);
        path.LineTo(BendEnd, to);
        path.CubicTo(middle, to, middle, from, BendStart, from);
        path.LineTo(-beyond, from);
        path.Close();
        path.AddRect(new SKRect(-beyond, end, Width + beyond, Height + beyond));
        return path.Detach();
    }
}
