namespace Fennoway.Engine;

/// <summary>Gives its node and all below it an order among everything that is drawn. Inside another one, it is lifted out of it.</summary>
public sealed class Canvas : Component
{
    /// <summary>Higher is nearer to the viewer. May be negative.</summary>
    public int Order { get; set; }
    /// <summary>Leaves everything where the tree has it, and is only a switch for all below it. Its order counts for nothing.</summary>
    public bool StaysInPlace { get; set; }
    /// <summary>Takes no pointer events.</summary>
    public bool IsDeaf { get; set; }
    /// <summary>What lies nearer is drawn later; at the same depth the tree decides.</summary>
    public bool SortsByDepth { get; set; }
}
