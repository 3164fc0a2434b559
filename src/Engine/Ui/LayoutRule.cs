using System.Numerics;

namespace Fennoway.Engine;

/// <summary>Places or sizes nodes in the layout step. It writes only when something it follows has changed,
/// so that what it placed can be animated away from there.</summary>
public abstract class LayoutRule : Component
{
    /// <summary>True when it changed something.</summary>
    internal abstract bool Apply();

    protected internal override void WhenEnabled() => Run.Get<Layout.State>().Rules.Add(this);
    protected internal override void WhenDisabled() => Run.Get<Layout.State>().Rules.Remove(this);

    private protected static bool Resize(Node node, Vector2 size)
    {
        if (IsSame(node.Size, size)) return false;
        node.Size = size;
        return true;
    }

    private protected static bool IsSame(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < 1e-4f;
}
