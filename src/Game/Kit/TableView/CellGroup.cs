namespace KestromModule.UI.Extensions;

/// A row of a vertical list, a column of a horizontal one.
public record struct CellGroup
{
    /// Its x or y is the edge at which it begins, from the content's anchored edge; the other one is 0.
    public Rect rect;
    /// Its cells, while it is filled.
    public Node[]? items;
    public int startIdx;
    /// The last item that belongs to it.
    public int endIdx;
    public bool isShown;
}
