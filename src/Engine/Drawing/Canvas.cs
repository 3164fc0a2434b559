namespace Fennoway.Engine;

/// Gives its node and all below it an order among everything that is drawn. Inside another one, it is lifted out of it.
public sealed class Canvas : Component
{
    /// Higher is nearer to the viewer. May be negative.
    public int Order { get; set; }
    /// Leaves everything where the tree has it, and is only a switch for all below it. Its order counts for nothing.
    public bool StaysInPlace { get; set; }
    /// Takes no pointer events.
    public bool IsDeaf { get; set; }
    /// What lies nearer is drawn later; at the same depth the tree decides.
    public bool SortsByDepth { get; set; }
}
