using System.Numerics;

namespace Fennoway.Engine;

/// A box on the board that hears presses of its own: the nearest to the viewer wins, and the interface above does not stop it.
public sealed class Collider : Component
{
    public Vector2 Center { get; set; }
    /// None takes the node's size.
    public Vector2? Size { get; set; }
}

/// On the node of a collider.
public interface IColliderPress { void WhenColliderPressed(); }
/// Two colliders began to overlap.
public interface IColliderTouch { void WhenColliderTouched(Collider other); }
