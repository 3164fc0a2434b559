using System.Numerics;

namespace Fennoway.Engine;

/// <summary>A finger or the mouse, as a handler hears of it.</summary>
public sealed class Pointer
{
    /// <summary>The second click of a double one comes sooner.</summary>
    public const double DoubleClickSeconds = 0.4;

    public int Id { get; init; }
    /// <summary>In the world's units.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 Delta { get; internal set; }
    public Vector2 PressedAt { get; internal set; }
    /// <summary>Pressed where a click has taken away what it hit, less than a second ago: perhaps it was meant for that, too.</summary>
    public bool MayMeanLast { get; internal set; }
    /// <summary>The topmost node under it.</summary>
    public Node? Over { get; internal set; }
    /// <summary>Who heard the press, until it is let go or taken over by a drag.</summary>
    public Node? Pressed { get; internal set; }
    public Node? Dragged { get; internal set; }
    /// <summary>Its last press went too far for a click, or was taken away by the system. Known until the next one.</summary>
    public bool IsPulled { get; internal set; }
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
