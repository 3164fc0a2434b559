using System.Numerics;

namespace Fennoway.Engine;

/// <summary>How large a layout makes its children in one direction.</summary>
public enum ChildSize
{
    /// <summary>They keep their size.</summary>
    Own,
    /// <summary>As large as what they hold.</summary>
    Wanted,
    /// <summary>Together they fill the room.</summary>
    Fill,
}

/// <summary>Puts the node's children in order.</summary>
public abstract class ArrangingRule : LayoutRule
{
    readonly record struct Place(Node Child, Vector2 Middle, Vector2 Size);

    readonly List<Node> children = [];
    readonly List<Place> places = [];
    int written;
    bool changed;

    public (float Left, float Top, float Right, float Bottom) Padding { get; set; }
    /// <summary>Where the children stand in room that is left over; (0, 1) is the upper left.</summary>
    public Vector2 Align { get; set; } = new(0.5f);

    /// <summary>The size that the children need, with the padding.</summary>
    public abstract Vector2 Wanted();
    private protected abstract void Arrange(List<Node> children);

    private protected Vector2 Borders => new(Padding.Left + Padding.Right, Padding.Top + Padding.Bottom);

    /// <summary>Those that take part, in order. Read it before the next call.</summary>
    private protected List<Node> Children()
    {
        children.Clear();
        var all = Node.Children;
        for (var i = 0; i < all.Count; i++)
            if (all[i].Active && all[i].Get<LayoutItem>() is not { IsIgnored: true }) children.Add(all[i]);
        return children;
    }

    /// <summary>Forgets where the children were put, so that the next layout puts them there again.</summary>
    public void Renew() => places.Clear();

    protected internal override void WhenEnabled()
    {
        base.WhenEnabled();
        Renew();
    }

    internal override bool Apply()
    {
        written = 0;
        changed = false;
        Arrange(Children());
        if (written < places.Count) places.RemoveRange(written, places.Count - written);
        if (!changed) return false;
        foreach (var place in places) Put(place);
        return true;
    }

    /// <summary>From the upper left of the node's rectangle, y down.</summary>
    private protected void Set(Node child, Vector2 corner, Vector2 size)
    {
        var place = new Place(child, corner + size / 2, size);
        if (written == places.Count) places.Add(default);
        var before = places[written];
        if (before.Child != child || !IsSame(before.Middle, place.Middle) || !IsSame(before.Size, size))
        {
            places[written] = place;
            changed = true;
        }
        written++;
    }

    static void Put(Place place)
    {
        var child = place.Child;
        child.AnchorMin = child.AnchorMax = new Vector2(0, 1);
        Resize(child, place.Size);
        var fromMiddle = (child.Pivot - new Vector2(0.5f)) * place.Size;
        child.Anchored = new Vector2(place.Middle.X, -place.Middle.Y) + fromMiddle;
    }
}
