using System.Numerics;

namespace Fennoway.Engine;

/// <summary>Tells the interface, then the board, what fingers and mouse do.</summary>
sealed class PointerEvents
{
    /// <summary>How far a press moves, in units, before it becomes a drag.</summary>
    const float DragDistance = 14;

    /// <summary>Whoever is impatient clicks again.</summary>
    const double ImpatientSeconds = 1;

    /// <summary>Frames.</summary>
    const int FollowEvery = 10;

    readonly List<Pointer> pointers = [];
    (Node Node, Vector2 At, double Time)? lastClick;

    public void Hear(in InputEvent e)
    {
        var pointer = Of(e);
        if (e.Kind != InputKind.PointerLost) Move(pointer, Screen.ToWorld(e.Pixels));
        switch (e.Kind)
        {
            case InputKind.PointerDown: Press(pointer); break;
            case InputKind.PointerMove: Drag(pointer); break;
            case InputKind.PointerUp:
                // A quick finger leaves somewhere else without having told of the way.
                if (pointer.Delta != Vector2.Zero) Drag(pointer);
                Release(pointer, clicks: true);
                break;
            case InputKind.PointerLost: Release(pointer, clicks: false); break;
            case InputKind.Wheel: Wheel(pointer, e.Turn); break;
        }
    }

    /// <summary>What lies under a mouse that rests changes, too: a popup comes, a list runs on.</summary>
    public void Follow()
    {
        if (Frame.Number % FollowEvery != 0) return;
        foreach (var p in pointers)
            if (p is { Id: 0, Pressed: null }) Look(p, Topmost(p.Position));
    }

    Pointer Of(in InputEvent e)
    {
        foreach (var known in pointers)
            if (known.Id == e.Pointer) return known;
        var pointer = new Pointer { Id = e.Pointer, Position = Screen.ToWorld(e.Pixels) };
        pointers.Add(pointer);
        return pointer;
    }

    static void Move(Pointer p, Vector2 to)
    {
        (p.Delta, p.Position) = (to - p.Position, to);
        Look(p, Topmost(to));
    }

    /// <summary>What takes pointer events at that place of the world.</summary>
    public static Node? Topmost(Vector2 world)
    {
        if (!Screen.Shows(world)) return null;
        var items = DrawList.Now().Items;
        for (var i = items.Count - 1; i >= 0; i--)
            if (items[i].Catches && items[i].Contains(world)) return items[i].Graphic.Node;
        return null;
    }

    static void Look(Pointer p, Node? over)
    {
        p.Over = over;
        var entered = Handler<IPointerEnter>(over) ?? Handler<IPointerExit>(over);
        if (entered == p.Entered) return;
        var left = p.Entered;
        p.Entered = entered;
        Tell<IPointerExit>(left, p, static (h, p) => h.WhenPointerExit(p));
        Tell<IPointerEnter>(entered, p, static (h, p) => h.WhenPointerEnter(p));
    }

    /// <summary>How long ago a click there has taken away what it hit; endless if none has.</summary>
    double SecondsInSight(Vector2 place) => lastClick is var (node, at, time)
        && Vector2.Distance(place, at) < DragDistance && Handler<IPointerClick>(Topmost(at)) != node
        ? Clock.RealSeconds - time : double.PositiveInfinity;

    void Press(Pointer p)
    {
        var seconds = SecondsInSight(p.Position);
        (p.PressedAt, p.Delta, p.IsPulled, p.MayMeanLast) = (p.Position, Vector2.Zero, false, seconds < ImpatientSeconds);
        // The second click of a double one, or of an impatient buyer: nobody has seen yet what came to light there, and it might cost something.
        if (seconds < Pointer.DoubleClickSeconds || (p.MayMeanLast && lastClick?.Node.Get<Button>() is { KeepsPlace: true })) return;
        Focus.Set(Handler<Control>(p.Over));
        p.Clicked = Handler<IPointerClick>(p.Over);
        p.Pressed = Handler<IPointerDown>(p.Over) ?? p.Clicked;
        p.Dragged = Handler<IDrag>(p.Over);
        Tell<IPointerDown>(p.Pressed, p, static (h, p) => h.WhenPointerDown(p));
        Tell<IDragReady>(p.Dragged, p, static (h, p) => h.WhenDragReady(p));

        p.Collider = Collider.At(p.Position);
        Tell<IColliderPress>(p.Collider?.Node, p, static (h, _) => h.WhenColliderPressed());
    }

    static void Drag(Pointer p)
    {
        // The mouse moves when nothing is pressed, too.
        if ((p.Dragged ?? p.Pressed) == null) return;
        if (!p.IsPulled)
        {
            if (Vector2.Distance(p.Position, p.PressedAt) < DragDistance) return;
            p.IsPulled = true;
            if (p.Dragged == null) return;
            p.Clicked = null;
            // A scroll view takes the press away from the button in it; a slider keeps its own.
            if (p.Pressed != p.Dragged) LetGo(p);
            Tell<IDragStart>(p.Dragged, p, static (h, p) => h.WhenDragStart(p));
        }
        Tell<IDrag>(p.Dragged, p, static (h, p) => h.WhenDrag(p));
    }

    void Release(Pointer p, bool clicks)
    {
        var clicked = clicks && p.Clicked != null && p.Clicked == Handler<IPointerClick>(p.Over) ? p.Clicked : null;
        var dragged = p.IsPulled ? p.Dragged : null;
        var collider = clicks && p.Collider != null && p.Collider == Collider.At(p.Position) ? p.Collider : null;
        var text = clicks && dragged == null ? p.Over?.Get<Label>() : null;
        p.IsPulled |= !clicks;
        LetGo(p);
        if (clicked != null) lastClick = (clicked, p.Position, Clock.RealSeconds);
        text?.Click(p.PressedAt, p.Position);
        Tell<IPointerClick>(clicked, p, static (h, p) => h.WhenPointerClick(p));
        Tell<IDragEnd>(dragged, p, static (h, p) => h.WhenDragEnd(p));
        Tell<IColliderClick>(collider?.Node, p, static (h, _) => h.WhenColliderClicked());

        (p.Clicked, p.Dragged, p.Collider) = (null, null, null);
        if (p.Id == 0) return; // the mouse stays where it is, a finger is gone
        Look(p, null);
        pointers.Remove(p);
    }

    static void LetGo(Pointer p)
    {
        var pressed = p.Pressed;
        p.Pressed = null;
        Tell<IPointerUp>(pressed, p, static (h, p) => h.WhenPointerUp(p));
    }

    static void Wheel(Pointer p, Vector2 notches)
    {
        p.Wheel = notches.Y != 0 ? notches.Y : notches.X;
        Tell<IWheel>(Handler<IWheel>(p.Over), p, static (h, p) => h.WhenWheel(p));
        p.Wheel = 0;
    }

    /// <summary>The nearest node from that one upwards on which a running component handles it.</summary>
    static Node? Handler<T>(Node? from) where T : class
    {
        for (var node = from; node != null; node = node.Parent)
            foreach (var c in node.Components)
                if (c is T && c.IsRunning) return node;
        return null;
    }

    static void Tell<T>(Node? node, Pointer p, Action<T, Pointer> call) where T : class => node?.Tell(p, call);
}
