using System.Numerics;

namespace Fennoway.Engine;

/// <summary>What a node says to the layout above it.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Left out of the row.</summary>
    public bool IsIgnored { get; set; }
    /// <summary>Instead of the size that its content needs.</summary>
    public Vector2? Wanted { get; set; }
}
