using System.Numerics;

namespace KestromModule.Utility;

/// A box along the axes of the world, by its middle and half its size.
public readonly record struct Bounds(Vector3 Center, Vector3 Extents);

public static class RectExtension
{
    /// The flat box of the node's rectangle in the world.
    public static Bounds GetBounds(this Node rt)
    {
        var corners = rt.WorldCorners();
        var (low, high) = (corners[0] with { Z = 0 }, corners[2] with { Z = 0 });
        return new Bounds((low + high) / 2, (high - low) / 2);
    }
}
