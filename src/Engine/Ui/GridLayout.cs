using System.Numerics;

namespace Fennoway.Engine;

/// <summary>Children in cells of one size, row by row.</summary>
public sealed class GridLayout : ArrangingRule
{
    public Vector2 Cell { get; set; } = new(100);
    public Vector2 Spacing { get; set; }
    /// <summary>None takes as many as the width holds.</summary>
    public int? Columns { get; set; }
    /// <summary>The first row is the lowest one, not the uppermost.</summary>
    public bool GrowsUp { get; set; }

    int ColumnsIn(float width) =>
        Math.Max(1, Columns ?? (int)((width - Borders.X + Spacing.X + 0.01f) / Math.Max(1, Cell.X + Spacing.X)));

    Vector2 Extent(int columns, int count) =>
        count == 0 ? Vector2.Zero : new Vector2(columns, (count + columns - 1) / columns) * (Cell + Spacing) - Spacing;

    public override Vector2 Wanted()
    {
        var count = Children().Count;
        return Extent(Math.Min(count, ColumnsIn(Node.Size.X)), count) + Borders;
    }

    private protected override void Arrange(List<Node> children)
    {
        var columns = ColumnsIn(Node.Size.X);
        var spare = Node.Size - Borders - Extent(Math.Min(columns, children.Count), children.Count);
        var first = new Vector2(Padding.Left, Padding.Top) + spare * new Vector2(Align.X, 1 - Align.Y);
        var last = (children.Count - 1) / columns;
        for (var i = 0; i < children.Count; i++)
        {
            var row = GrowsUp ? last - i / columns : i / columns;
            Set(children[i], first + new Vector2(i % columns, row) * (Cell + Spacing), Cell);
        }
    }
}
