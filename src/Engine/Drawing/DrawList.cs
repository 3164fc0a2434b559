using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Everything that can be seen or hit in the live scenes, from the farthest to the nearest.
/// The renderer walks it upwards, the pointer from the top down.</summary>
public sealed class DrawList
{
    /// <summary>All that one canvas orders.</summary>
    sealed class Layer
    {
        public Canvas? Canvas;
        public int Order, Number;
        public readonly List<DrawItem> Items = [];
    }

    /// <summary>What a node hands down to those below it.</summary>
    record struct Inherited(Layer Layer, DrawScope? Scope, Vector3? TiltedAt, float Alpha, bool Catches);

    static readonly Comparison<DrawItem> FarthestFirst = static (a, b) =>
        a.Depth != b.Depth ? b.Depth.CompareTo(a.Depth) : a.Number.CompareTo(b.Number);
    static readonly Comparison<Layer> LowestFirst = static (a, b) =>
        a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Number.CompareTo(b.Number);

    readonly List<DrawItem> items = [];
    // Kept from one refresh to the next, so that an idle frame allocates nothing.
    readonly List<Layer> layers = [];
    readonly List<DrawScope> scopes = [];
    int usedLayers, usedScopes;

    public IReadOnlyList<DrawItem> Items => items;
    internal ReadOnlySpan<DrawItem> Span => CollectionsMarshal.AsSpan(items);

    /// <summary>The list as the scenes stand now. The same object each time: read it, don't keep it.</summary>
    public static DrawList Now()
    {
        var list = Run.Get<DrawList>();
        list.Refresh();
        return list;
    }

    void Refresh()
    {
        (usedLayers, usedScopes) = (0, 0);
        items.Clear();
        for (var i = 0; i < Scene.Loaded.Count; i++) Visit(Scene.Loaded[i].Root, new Inherited(NextLayer(null), null, null, 1, true));
        Visit(Scene.Kept.Root, new Inherited(NextLayer(null), null, null, 1, true));

        var used = CollectionsMarshal.AsSpan(layers)[..usedLayers];
        used.Sort(LowestFirst);
        foreach (var layer in used)
        {
            if (layer.Canvas is { SortsByDepth: true }) CollectionsMarshal.AsSpan(layer.Items).Sort(FarthestFirst);
            items.AddRange(layer.Items);
        }
    }

    void Visit(Node node, Inherited from)
    {
        if (!node.Active) return;
        if (from.TiltedAt == null && Projection.IsTilted(node.World)) from.TiltedAt = node.Position;

        Graphic? graphic = null;
        Mask? mask = null;
        foreach (var component in node.ComponentSpan)
        {
            if (!component.IsRunning)
            {
                // A canvas that is switched off hides all below it.
                if (component is Canvas) return;
                continue;
            }
            if (component is Graphic g) graphic = g;
            else if (component is Canvas canvas)
            {
                if (!canvas.StaysInPlace) Lift(canvas, ref from);
                from.Catches &= !canvas.IsDeaf;
            }
            else if (component is Group group) Enter(group, ref from);
            else if (component is Mask m) mask = m;
        }
        if (graphic != null) Add(graphic, from);

        // A mask cuts what lies below its node, not the node's own graphic.
        if (mask != null) from.Scope = NextScope().Set(from.Scope, null, mask, Projection.Of(node, from.TiltedAt));
        foreach (var child in node.ChildSpan) Visit(child, from);
    }

    void Add(Graphic graphic, in Inherited from) => from.Layer.Items.Add(new DrawItem
    {
        Graphic = graphic,
        Canvas = from.Layer.Canvas,
        Scope = from.Scope,
        Place = Projection.Of(graphic.Node, from.TiltedAt),
        Alpha = from.Alpha,
        Catches = from.Catches && graphic.Catches,
        // Rounded, so that pieces on one level keep the tree's order whatever their sums of floats say.
        Depth = MathF.Round(graphic.Node.Position.Z, 2),
        Number = from.Layer.Items.Count
    });

    /// <summary>Out of the canvas around it and of that one's masks; groups still rule over it.</summary>
    void Lift(Canvas canvas, ref Inherited from)
    {
        from.Layer = NextLayer(canvas);
        from.Scope = GroupsOnly(from.Scope);
    }

    void Enter(Group group, ref Inherited from)
    {
        from.Scope = NextScope().Set(from.Scope, group, null, SKMatrix.Identity);
        from.Alpha *= group.Alpha;
        from.Catches &= group.Catches;
    }

    DrawScope? GroupsOnly(DrawScope? scope)
    {
        if (scope == null) return null;
        var outer = GroupsOnly(scope.Outer);
        if (scope.Mask != null) return outer;
        return outer == scope.Outer ? scope : NextScope().Set(outer, scope.Group, null, SKMatrix.Identity);
    }

    Layer NextLayer(Canvas? canvas)
    {
        if (usedLayers == layers.Count) layers.Add(new Layer());
        var layer = layers[usedLayers];
        (layer.Canvas, layer.Order, layer.Number) = (canvas, canvas?.Order ?? 0, usedLayers++);
        layer.Items.Clear();
        return layer;
    }

    DrawScope NextScope()
    {
        if (usedScopes == scopes.Count) scopes.Add(new DrawScope());
        return scopes[usedScopes++];
    }
}
