using System.Runtime.InteropServices;

namespace Fennoway.Engine;

/// <summary>A thing of the scene: a name, a place in the tree, a placement with a rectangle, and components.
/// A new node is inert until it hangs under a live one.</summary>
public sealed partial class Node
{
    static int lastId;
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool active = true, isRoot;

    public Node(string name = "Node", Node? parent = null)
    {
        Name = name;
        if (parent != null) SetParent(parent, keepPlace: false);
    }

    public string Name { get; set; }
    /// <summary>Unique in the process.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);
    public bool IsAlive { get; private set; } = true;
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;
    /// <summary>The same for who walks the whole tree in every frame, and changes nothing on the way.</summary>
    internal ReadOnlySpan<Node> ChildSpan => CollectionsMarshal.AsSpan(children);
    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(components);
    /// <summary>Builds another of its kind; set for what came out of a builder.</summary>
    public Func<Node>? Builder { get; set; }

    /// <summary>Its own switch. Turning it on runs the hooks inside the call.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || !IsAlive) return;
            Frame.CheckThread();
            active = value;
            RefreshLife();
        }
    }

    /// <summary>Switched on, with all its ancestors, and part of a scene.</summary>
    public bool IsLive { get; private set; }

    /// <summary>The root of a scene. What hangs under it lives.</summary>
    internal static Node Root(string name) => new(name) { IsLive = true, isRoot = true };

    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { } p) return;
            p.children.Remove(this);
            p.children.Insert(Math.Clamp(value, 0, p.children.Count), this);
        }
    }

    public void ToFront() => Index = int.MaxValue;
    public void ToBack() => Index = 0;

    /// <summary>Hangs it under another node; keeps its place in the world, or else its local values.</summary>
    public void SetParent(Node? parent, bool keepPlace = true)
    {
        Frame.CheckThread();
        if (parent == Parent || !IsAlive) return;
        for (var n = parent; n != null; n = n.Parent)
            if (n == this) throw new ArgumentException($"{Name} cannot hang under its own descendant {parent!.Name}");
        var (position, turn, scale) = keepPlace ? (Position, Turn, WorldScale) : default;
        Parent?.children.Remove(this);
        Parent = parent;
        parent?.children.Add(this);
        Touch();
        if (keepPlace) Place(position, turn, scale);
        RefreshLife();
    }

    public T Add<T>(Action<T>? set = null) where T : Component, new()
    {
        Frame.CheckThread();
        var component = new T { Node = this };
        set?.Invoke(component);
        components.Add(component);
        Run.Get<Life>().Refresh(component);
        return component;
    }

    /// <summary>A component of this node, by class or interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var c in components)
            if (c is T t) return t;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Calls each running component that is one. Whoever fails is logged, and keeps nothing from the others.</summary>
    internal void Tell<T, TWhat>(TWhat what, Action<T, TWhat> call) where T : class
    {
        foreach (var c in components.ToArray())
        {
            if (c is not T handler || !c.IsRunning) continue;
            try { call(handler, what); }
            catch (Exception e) { Log.Exception(e); }
        }
    }

    /// <summary>The first of this node and all below it, depth first in tree order.</summary>
    public T? Below<T>(bool withInactive = false) where T : class
    {
        if (!withInactive && !active) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.Below<T>(withInactive) is { } found) return found;
        return null;
    }

    public List<T> AllBelow<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, withInactive);
        return found;
    }

    internal void Collect<T>(List<T> found, bool withInactive) where T : class
    {
        if (!withInactive && !active) return;
        foreach (var c in components)
            if (c is T t) found.Add(t);
        foreach (var child in children) child.Collect(found, withInactive);
    }

    /// <summary>The nearest of this node and its ancestors.</summary>
    public T? Above<T>() where T : class
    {
        for (var n = this; n != null; n = n.Parent)
            if (n.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>A descendant by its path of names: "Panel/Title".</summary>
    public Node? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
            if ((at = at.children.Find(c => c.Name == name)) == null) return null;
        return at;
    }

    /// <summary>Runs its builder again; the copy is inert until it hangs under a live node.</summary>
    public Node Copy(Node? parent = null)
    {
        if (Builder is not { } build) throw new InvalidOperationException($"{Name} did not come out of a builder, so it cannot be copied");
        return Resources.Build(Name.Replace("(Clone)", ""), build, parent);
    }

    /// <summary>Acts at the end of this frame.</summary>
    public void Destroy() => Run.Get<Life>().DestroyLater(this);

    /// <summary>Acts before it returns. Its hooks still find the node as it was, but everybody else finds it gone.</summary>
    public void DestroyNow()
    {
        if (!IsAlive) return;
        Frame.CheckThread();
        Parent?.children.Remove(this);
        var ending = new List<Component>();
        Die(ending);
        Run.Get<Life>().End(ending);
        Parent = null;
    }

    /// <summary>For what plays to its end by itself.</summary>
    public async Task DestroyAfter(int milliseconds)
    {
        await Frame.Delay(milliseconds);
        DestroyNow();
    }

    void Die(List<Component> ending)
    {
        IsAlive = IsLive = false;
        ending.AddRange(components);
        foreach (var child in children) child.Die(ending);
    }

    internal void Forget(Component c) => components.Remove(c);

    /// <summary>Brings this tree in line with what is live now. First all know it, then the hooks run, parents first.</summary>
    void RefreshLife()
    {
        var live = active && (isRoot || Parent is { IsLive: true });
        if (live == IsLive) return;
        var changed = new List<Component>();
        SetLive(live, changed);
        Run.Get<Life>().Refresh(changed);
    }

    void SetLive(bool live, List<Component> changed)
    {
        IsLive = live;
        changed.AddRange(components);
        foreach (var child in children)
            if (child.active) child.SetLive(live, changed);
    }

    public override string ToString() => Name;
}
