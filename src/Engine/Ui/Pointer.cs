using System.Numerics;

namespace Fennoway.Engine;

/// <summary>A finger or the mouse, as a handler hears of it.</summary>
public sealed class Pointer
{
    /// <summary>The second click of a double one comes sooner.</summary>
    public const double DoubleClickSeconds = 0.4;
    /// <summary>In units.</summary>
    internal const float DragDistance = 14;

    public int Id { get; init; }
    /// <summary>In the world's units.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 Delta { get; internal set; }
    public Vector2 PressedAt { get; internal set; }
    /// <summary>So far from where it was pressed that it is a drag.</summary>
    public bool IsPulled => Vector2.Distance(Position, PressedAt) >= DragDistance;
    /// <summary>The topmost node under it.</summary>
    public Node? Over { get; internal set; }
    /// <summary>Who heard the press, until it is let go or taken over by a drag.</summary>
    public Node? Pressed { get; internal set; }
    public Node? Dragged { get; internal set; }
    public bool IsDragging { get; internal set; }
    /// <summary>Notches; away from the player is positive.</summary>
    public float Wheel { get; internal set; }

    /// <summary>Who hears the click, if the pointer is let go over it.</summary>
    internal Node? Clicked { get; set; }
    /// <summary>Who has heard that it came, and will hear that it goes.</summary>
    internal Node? Entered { get; set; }
    internal Collider? Collider { get; set; }
}

// Each goes to the nearest node from the hit one upwards that handles it, and there to every component that does.
public interface IPointerDown { void WhenPointerDown(Pointer pointer); }
public interface IPointerUp { void WhenPointerUp(Pointer pointer); }
public interface IPointerClick { void WhenPointerClick(Pointer pointer); }
public interface IPointerEnter { void WhenPointerEnter(Pointer pointer); }
public interface IPointerExit { void WhenPointerExit(Pointer pointer); }
/// <summary>Called at the press, before it is known whether it becomes a drag.</summary>
public interface IDragReady { void WhenDragReady(Pointer pointer); }
public interface IDragStart { void WhenDragStart(Pointer pointer); }
public interface IDrag { void WhenDrag(Pointer pointer); }
public interface IDragEnd { void WhenDragEnd(Pointer pointer); }
public interface IWheel { void WhenWheel(Pointer pointer); }
