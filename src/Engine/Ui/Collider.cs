using System.Numerics;

namespace Fennoway.Engine;

/// <summary>A box on the board that hears presses of its own: the nearest to the viewer wins, and the interface above does not stop it.</summary>
public sealed class Collider : Component
{
    /// <summary>From the middle of the node's rectangle.</summary>
    public Vector2 Center { get; set; }
    /// <summary>None takes the node's size.</summary>
    public Vector2? Size { get; set; }

    int componentsSeen;
    bool hears;

    /// <summary>Whether a component beside it wants to know of touches.</summary>
    internal bool HearsTouches
    {
        get
        {
            var count = Node.Components.Count;
            if (count != componentsSeen) (componentsSeen, hears) = (count, Node.Get<IColliderTouch>() != null);
            return hears;
        }
    }

    protected internal override void WhenEnabled() => Run.Get<ColliderTouches>().Join(this);
    protected internal override void WhenDisabled() => Run.Get<ColliderTouches>().Leave(this);

    /// <summary>The nearest one at that place of the world. At the same depth, what is drawn later is nearer.</summary>
    public static Collider? At(Vector2 world)
    {
        if (!Screen.Shows(world)) return null;
        Collider? nearest = null;
        foreach (var collider in Scene.All<Collider>())
            if (collider.IsRunning && collider.Contains(world) && (nearest == null || collider.IsAtLeastAsNearAs(nearest))) nearest = collider;
        return nearest;
    }

    bool IsAtLeastAsNearAs(Collider other)
    {
        // Rounded, as the order of drawing is: sums of floats differ between pieces on one level.
        float mine = MathF.Round(Node.Position.Z, 2), its = MathF.Round(other.Node.Position.Z, 2);
        return mine != its ? mine < its : (Node.Above<Canvas>()?.Order ?? 0) >= (other.Node.Above<Canvas>()?.Order ?? 0);
    }

    (Vector2 Low, Vector2 High) Box()
    {
        var half = (Size ?? Node.Size) / 2;
        var middle = (new Vector2(0.5f) - Node.Pivot) * Node.Size + Center;
        return (middle - half, middle + half);
    }

    bool Contains(Vector2 world)
    {
        var m = Node.World;
        if (!Matrix3x2.Invert(new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42), out var back)) return false;
        var (low, high) = Box();
        var at = Vector2.Transform(world, back);
        return at.X >= low.X && at.Y >= low.Y && at.X <= high.X && at.Y <= high.Y;
    }

    /// <summary>The upright box around it in the world.</summary>
    internal (Vector2 Low, Vector2 High) Bounds()
    {
        var (low, high) = Box();
        var m = Node.World;
        var middle = Vector2.Transform((low + high) / 2, m);
        var half = (high - low) / 2;
        var reach = new Vector2(
            MathF.Abs(m.M11) * half.X + MathF.Abs(m.M21) * half.Y,
            MathF.Abs(m.M12) * half.X + MathF.Abs(m.M22) * half.Y);
        return (middle - reach, middle + reach);
    }
}

/// <summary>On the node of a collider.</summary>
public interface IColliderPress { void WhenColliderPressed(); }
/// <summary>The press was let go over the same collider.</summary>
public interface IColliderClick { void WhenColliderClicked(); }
/// <summary>Two colliders began to overlap.</summary>
public interface IColliderTouch { void WhenColliderTouched(Collider other); }
