using System.Numerics;
using KestromModule.UI.Extensions;

namespace Fennoway.Game;

public static partial class Kit
{
    /// A scrolling list that asks for its cells when they come into sight. `Node.Fill()` spreads it over a page.
    public static TableView Table(float width, float height, Vector2 spacing = default, ItemAlign align = ItemAlign.LeftOrTop, bool isVertical = true)
    {
        var begins = align == ItemAlign.LeftOrTop;
        var side = isVertical ? begins ? Side.Top : Side.Bottom : begins ? Side.Left : Side.Right;
        var content = new Node("Content") { Pivot = side }.At(0, 0, side);
        var table = Box(width, height, content);
        table.Name = "Table";
        table.Add<Image>(ground => ground.Color = Color.Clear);
        table.Add<Mask>();
        return table.Add<TableView>(view =>
        {
            (view.Content, view.IsHorizontal, view.IsVertical) = (content, !isVertical, isVertical);
            (view.itemAlign, view.spacing) = (align, spacing);
        });
    }
}
