namespace Fennoway.Engine;

public static class Alive
{
    /// <summary>A destroyed node or component counts as none: `view.OrNull()?.Show()`.</summary>
    public static Node? OrNull(this Node? node) => node is { IsAlive: true } ? node : null;
    public static T? OrNull<T>(this T? component) where T : Component => component is { IsAlive: true } ? component : null;
}
