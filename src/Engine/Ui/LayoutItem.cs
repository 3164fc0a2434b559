using System.Numerics;

namespace Fennoway.Engine;

/// What a node says to the layout above it.
public sealed class LayoutItem : Component
{
    /// Left out of the row.
    public bool IsIgnored { get; set; }
    /// Instead of the size that its content needs.
    public Vector2? Wanted { get; set; }
}
