namespace KestromModule.Utility;

/// <summary>Nothing uses it yet.</summary>
public static class RectExtension
{
    /// <summary>The flat box of the node's rectangle in the world.</summary>
    public static Bounds GetBounds(this Node rt)
    {
        var corners = rt.WorldCorners();
        var (low, high) = (corners[0] with { Z = 0 }, corners[2] with { Z = 0 });
        return new Bounds((low + high) / 2, (high - low) / 2);
    }
}
