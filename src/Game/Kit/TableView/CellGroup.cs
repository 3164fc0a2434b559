namespace KestromModule.UI.Extensions;

/// <summary>A row of a vertical list, a column of a horizontal one.</summary>
public record struct CellGroup
{
    /// <summary>Its x or y is the edge at which it begins, from the content's anchored edge; the other one is 0.</summary>
    public Rect rect;
    /// <summary>Its cells, while it is filled.</summary>
    public Node[]? items;
    public int startIdx;
    /// <summary>The last item that belongs to it.</summary>
    public int endIdx;
    public bool isShown;
}
