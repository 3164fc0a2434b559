using System.Numerics;
using KestromModule.UI.Extensions;
using SkiaSharp;

namespace Fennoway.Game;

public static partial class Kit
{
    /// <summary>A scrolling list that asks for its cells when they come into sight. `Node.Fill()` spreads it over a page.
    /// Lead: how much of what comes before an item stays in sight when the table scrolls to it.</summary>
    public static TableView Table(float width, float height, Vector2 spacing = default, ItemAlign align = ItemAlign.LeftOrTop,
        bool isVertical = true, float lead = 0)
    {
        var begins = align == ItemAlign.LeftOrTop;
        var side = isVertical ? begins ? Side.Top : Side.Bottom : begins ? Side.Left : Side.Right;
        var content = new Node("Content") { Pivot = side }.At(0, 0, side);
        var view = lead > 0 ? View() : null;
        var table = Box(width, height, view ?? content);
        table.Name = "Table";
        table.Add<Image>(ground => ground.Color = Color.Clear);
        table.Add<Mask>();
        return table.Add<TableView>(list =>
        {
            (list.Content, list.Viewport, list.IsHorizontal, list.IsVertical) = (content, view, !isVertical, isVertical);
            (list.itemAlign, list.spacing) = (align, spacing);
        });

        Node View()
        {
            var (room, shift) = (isVertical ? new Vector2(width, height - lead) : new Vector2(width - lead, height), (Side.Middle - side) * lead);
            return Box(room.X, room.Y, content).At(shift.X, shift.Y);
        }
    }

    /// <summary>680 by 118, every 127. Tell it what to show by `Show`.</summary>
    public static ListRow ListRow(float width = 680)
    {
        const float height = 118;
        var ground = Plate(width, height, Tone.Cream, 30, 7, Shade.Near).Named("Row");
        var row = ground.Node.Add<ListRow>();
        var field = Field(106, 74, corner: 20).At(-75, 4, Side.Right);
        (row.Ground, row.Field, row.NameRoom) = (ground, field, width - 350);
        row.Holds(
            row.Medal = Medal(1, 0.92f).At(58, 5, Side.Left),
            row.Rank = Bold("", 40, room: 80).At(58, 2, Side.Left),
            row.Badge = TeamBadge(null, 1.12f).At(150, 4, Side.Left),
            row.Name = Bold("", 34, room: row.NameRoom, align: TextAlign.Left),
            row.Second = Bold("", 24, Soft, room: row.NameRoom, align: TextAlign.Left).At(202, -20, Side.Left),
            field.Holds(
                row.Unit = Bold("", 18, Soft, room: 92).At(0, 19),
                row.Value = Bold("", 36, room: 92).At(0, -12)));
        return row;
    }

    /// <summary>Quiet ground for a page that is a list.</summary>
    public static Image ListGround()
    {
        var ground = new Node("Ground").Fill().Add<Image>();
        ground.Picture = ListSky;
        return ground;
    }

    /// <summary>Closes such a page at the top, behind hearts and coins.</summary>
    public static Image ListBar()
    {
        var (bar, edge) = (new Node("Bar"), new Node("Edge"));
        (edge.AnchorMin, edge.AnchorMax, edge.Pivot, edge.Extent) = (Side.LowerLeft, Side.LowerRight, Side.Top, new Vector2(0, 5));
        edge.Add<Image>(image => image.Color = Ink);
        (bar.AnchorMin, bar.AnchorMax, bar.Pivot, bar.Extent) = (Side.UpperLeft, Side.UpperRight, Side.Top, new Vector2(0, 118));
        return bar.Holds(edge).Add<Image>(image => image.Color = Color.Of(Tone.Blue.Bottom));
    }

    static readonly Picture ListSky = Picture.Painted(880, 1560, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        using (var shade = SKShader.CreateLinearGradient(new(0, 0), new(0, 1560),
            [SKColor.Parse("#A8D9FF"), SKColor.Parse("#C9E2FF"), SKColor.Parse("#B4C3FA")], [0, 0.45f, 1], SKShaderTileMode.Clamp))
        {
            paint.Shader = shade;
            canvas.DrawRect(0, 0, 880, 1560, paint);
            paint.Shader = null;
        }
        paint.Color = SKColors.White.WithAlpha(38);
        canvas.RotateDegrees(35);
        for (var x = 0; x < 1750; x += 104) canvas.DrawRect(x, -900, 52, 2600, paint);
    });
}
