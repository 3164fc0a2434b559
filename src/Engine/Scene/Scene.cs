using System.Numerics;

namespace Fennoway.Engine;

/// <summary>A tree of live nodes. Usually there is one, beside the nodes that survive a change of scene; during a change there may be two.</summary>
public sealed class Scene
{
    sealed class State
    {
        public readonly Dictionary<string, Func<Node>> Builders = [];
        public readonly List<Scene> Loaded = [];
        public readonly List<Node> Keeping = [];
        public Scene? Current, Kept;
    }

    static State My => Run.Get<State>();

    Scene(string name)
    {
        Name = name;
        Root = Node.Root(name);
        Root.Extent = Screen.Size;
    }

    public string Name { get; }
    /// <summary>As large as the picture, its pivot in the middle. What hangs under it lives.</summary>
    public Node Root { get; }
    public bool IsLoaded => My.Loaded.Contains(this);

    /// <summary>Where new things go; an empty one before the first was loaded.</summary>
    public static Scene Current
    {
        get => My.Current ??= Enter(new Scene(""));
        set => My.Current = value.IsLoaded ? value : throw new ArgumentException($"The scene {value.Name} is not loaded");
    }

    /// <summary>Nodes here survive a change of scene.</summary>
    public static Scene Kept => My.Kept ??= new Scene("Kept");
    /// <summary>In the order of loading, without the kept one.</summary>
    public static IReadOnlyList<Scene> Loaded => My.Loaded;
    public static Scene? Of(string name) => My.Loaded.Find(s => s.Name == name);

    public static void Register(string name, Func<Node> build) => My.Builders[name] = build;

    /// <summary>Leaves all scenes and enters the named one, inside the call.</summary>
    public static void Load(string name) => Replace(name, BuilderOf(name)());

    /// <summary>Builds the named scene in the coming frames, beside the present ones or in their place.</summary>
    public static SceneLoading LoadLater(string name, bool beside = false, bool held = false) =>
        new(name, BuilderOf(name), beside) { IsHeld = held };

    /// <summary>Lets a node outlive its scene, with all below it.</summary>
    public static void Keep(Node node) => My.Keeping.Add(node);

    /// <summary>Destroys the scene's nodes. The last one that is loaded takes its place as the current one.</summary>
    public void Unload()
    {
        var my = My;
        if (!my.Loaded.Remove(this)) return;
        if (my.Current == this) my.Current = my.Loaded.LastOrDefault();
        RescueKept();
        Root.DestroyNow();
    }

    void RescueKept()
    {
        foreach (var node in My.Keeping)
            if (IsBelow(node, Root)) node.SetParent(Kept.Root);
        My.Keeping.RemoveAll(static node => !node.IsAlive || IsBelow(node, Kept.Root));
    }

    static bool IsBelow(Node? node, Node root)
    {
        while (node != null && node != root) node = node.Parent;
        return node != null;
    }

    internal static void Replace(string name, Node content)
    {
        foreach (var old in My.Loaded.ToArray()) old.Unload();
        My.Current = Add(name, content);
    }

    internal static Scene Add(string name, Node content)
    {
        var scene = new Scene(name);
        My.Current ??= scene;
        Enter(scene);
        content.SetParent(scene.Root, keepPlace: false);
        return scene;
    }

    /// <summary>The picture has another size.</summary>
    internal static void Fit(Vector2 size)
    {
        foreach (var scene in My.Loaded) scene.Root.Extent = size;
        My.Kept?.Root.Extent = size;
    }

    static Scene Enter(Scene scene)
    {
        My.Loaded.Add(scene);
        return scene;
    }

    static Func<Node> BuilderOf(string name) =>
        My.Builders.TryGetValue(name, out var build) ? build : throw new ArgumentException($"There is no scene named {name}");

    /// <summary>The first in tree order over all scenes.</summary>
    public static T? First<T>(bool withInactive = false) where T : class
    {
        foreach (var scene in My.Loaded)
            if (scene.Root.Below<T>(withInactive) is { } found) return found;
        return My.Kept?.Root.Below<T>(withInactive);
    }

    public static List<T> All<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in My.Loaded) scene.Root.Collect(found, withInactive);
        My.Kept?.Root.Collect(found, withInactive);
        return found;
    }
}
