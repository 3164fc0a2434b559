using System.Numerics;

namespace Fennoway.Engine;

/// A tree of live nodes. Two exist at most, beside the nodes that survive a change of scene.
public sealed class Scene
{
    sealed class State
    {
        public readonly Dictionary<string, Func<Node>> Builders = [];
        public Scene Kept = new("Kept");
        public Scene Current = new("");
    }

    static State My => Run.Get<State>();

    internal Scene(string name)
    {
        Name = name;
        Root = new Node(name) { IsRoot = true, Extent = new Vector2(720, 1560) };
    }

    public string Name { get; }
    /// As large as the picture, its pivot in the middle. What hangs under it lives.
    public Node Root { get; }

    public static Scene Current => My.Current;
    /// Nodes here survive a change of scene.
    public static Scene Kept => My.Kept;

    public static void Register(string name, Func<Node> build) => My.Builders[name] = build;

    /// Leaves the current scene and builds the named one.
    public static void Load(string name)
    {
        var build = My.Builders[name];
        My.Current.Root.DestroyNow();
        My.Current = new Scene(name);
        build().SetParent(My.Current.Root, keepPlace: false);
    }

    /// The first in tree order over all scenes.
    public static T? First<T>(bool withInactive = false) where T : class =>
        My.Current.Root.Below<T>(withInactive) ?? My.Kept.Root.Below<T>(withInactive);

    public static List<T> All<T>(bool withInactive = false) where T : class =>
        [.. My.Current.Root.AllBelow<T>(withInactive), .. My.Kept.Root.AllBelow<T>(withInactive)];
}
