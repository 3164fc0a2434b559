using System.Numerics;

namespace Fennoway.Engine;

/// <summary>What happens when the content is pulled beyond its edge.</summary>
public enum ScrollEdge { Elastic, Clamped, Free }

/// <summary>A window onto a larger content that a finger moves. Its drag handling can be overridden.</summary>
public class ScrollView : Component, IDragReady, IDragStart, IDrag, IDragEnd, IWheel
{
    const float LongestStep = 0.1f;
    Vector2 fingerFrom, contentFrom, last;
    Tween? moving;

    /// <summary>What is moved. It hangs under the viewport.</summary>
    public Node? Content { get; set; }
    /// <summary>What the player looks through; none takes the view's own rectangle.</summary>
    public Node? Viewport { get; set; }
    public bool IsHorizontal { get; set; } = true;
    public bool IsVertical { get; set; } = true;
    public ScrollEdge Edge { get; set; }
    /// <summary>Seconds, roughly, that an elastic edge needs to pull the content back.</summary>
    public float Elasticity { get; set; } = 0.1f;
    /// <summary>Goes on after the finger has left it.</summary>
    public bool HasInertia { get; set; } = true;
    /// <summary>The share of its speed that is left after a second.</summary>
    public float SpeedKept { get; set; } = 0.135f;
    /// <summary>Units for each notch of the wheel.</summary>
    public float WheelStep { get; set; } = 120;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }
    public bool IsDragged { get; private set; }
    /// <summary>The content has another place than in the last frame.</summary>
    public event Action? Scrolled;

    Node Window => Viewport ?? Node;
    Vector2 Ways => new(IsHorizontal ? 1 : 0, IsVertical ? 1 : 0);

    /// <summary>How far it is scrolled: 0 at the left and the top, 1 at the right and the bottom.</summary>
    public Vector2 Share
    {
        get
        {
            if (Content == null) return Vector2.Zero;
            var (first, room) = Room();
            var gone = first - Content.Anchored;
            return new(room.X > 0 ? gone.X / room.X : 0, room.Y > 0 ? -gone.Y / room.Y : 0);
        }
        set
        {
            if (Content == null) return;
            var (first, room) = Room();
            ScrollTo(first + new Vector2(-value.X, value.Y) * room);
        }
    }

    /// <summary>Where the content stands at its left and top, and how far it can go from there.</summary>
    (Vector2 First, Vector2 Room) Room()
    {
        var (low, high) = Gaps();
        var room = new Vector2(Math.Max(0, -(low.X + high.X)), Math.Max(0, -(low.Y + high.Y)));
        return (Content!.Anchored + new Vector2(-low.X, high.Y), room);
    }

    /// <summary>Moves the content to a place from its anchor: at once, or over so many seconds.</summary>
    public Tween? ScrollTo(Vector2 anchored, float seconds = 0, Ease ease = Ease.OutQuad)
    {
        StopMovement();
        if (Content == null) return null;
        if (seconds > 0) return moving = Content.MoveTo(anchored, seconds, ease).Unscaled();
        Content.Anchored = anchored;
        return null;
    }

    public void StopMovement()
    {
        moving?.Kill();
        moving = null;
        Velocity = Vector2.Zero;
    }

    public virtual void WhenDragReady(Pointer pointer) => StopMovement();

    public virtual void WhenDragStart(Pointer pointer)
    {
        if (Content == null) return;
        StopMovement();
        IsDragged = true;
        (fingerFrom, contentFrom) = (Finger(pointer), Content.Anchored);
    }

    public virtual void WhenDrag(Pointer pointer)
    {
        if (!IsDragged || Content == null) return;
        var to = contentFrom + (Finger(pointer) - fingerFrom) * Ways;
        if (Edge != ScrollEdge.Free)
        {
            var back = Back(to - Content.Anchored);
            to += back;
            if (Edge == ScrollEdge.Elastic) to -= new Vector2(Stretch(back.X, Window.Size.X), Stretch(back.Y, Window.Size.Y));
        }
        Place(to);
    }

    public virtual void WhenDragEnd(Pointer pointer) => IsDragged = false;

    public virtual void WhenWheel(Pointer pointer)
    {
        if (Content == null) return;
        StopMovement();
        var by = pointer.Wheel * WheelStep * (IsVertical ? new Vector2(0, -1) : new Vector2(1, 0));
        Place(Content.Anchored + by + Back(by));
    }

    protected internal override void WhenEnabled() => last = Content?.Anchored ?? Vector2.Zero;

    protected internal override void WhenDisabled()
    {
        IsDragged = false;
        StopMovement();
    }

    protected internal override void LateInFrame()
    {
        if (Content == null) return;
        var seconds = Math.Min(Frame.UnscaledDelta, LongestStep);
        if (IsDragged && HasInertia && seconds > 0)
            Velocity = Vector2.Lerp(Velocity, (Content.Anchored - last) / seconds, Math.Min(1, seconds * 10));
        else if (!IsDragged && moving is not { IsRunning: true }) Glide(seconds);

        if (Content.Anchored == last) return;
        last = Content.Anchored;
        Scrolled?.Invoke();
    }

    /// <summary>Runs out, and comes back from beyond its edges.</summary>
    void Glide(float seconds)
    {
        var back = Edge == ScrollEdge.Free ? Vector2.Zero : Back(Vector2.Zero);
        if (back == Vector2.Zero && Velocity == Vector2.Zero) return;
        var (x, speedX) = Coast(back.X, Velocity.X, seconds);
        var (y, speedY) = Coast(back.Y, Velocity.Y, seconds);
        Velocity = new Vector2(speedX, speedY) * Ways;
        var by = new Vector2(x, y);
        if (Edge == ScrollEdge.Clamped) by += Back(by);
        Place(Content!.Anchored + by);
    }

    /// <summary>How far one direction moves, and its speed afterwards.</summary>
    (float By, float Speed) Coast(float back, float speed, float seconds)
    {
        if (back != 0 && Edge == ScrollEdge.Elastic)
        {
            // A spring that comes to rest without swinging, exact for a step of any length.
            float pull = 2 / Elasticity, left = MathF.Exp(-pull * seconds), push = (speed - pull * back) * seconds;
            float away = (push - back) * left, then = (speed - pull * push) * left;
            return MathF.Abs(away) < 0.1f && MathF.Abs(then) < 10 ? (back, 0) : (back + away, then);
        }
        if (!HasInertia) return (0, 0);
        speed *= MathF.Pow(SpeedKept, seconds);
        return MathF.Abs(speed) < 1 ? (0, 0) : (speed * seconds, speed);
    }

    void Place(Vector2 to)
    {
        if (Content!.Anchored != to) Content.Anchored = to;
    }

    Vector2 Finger(Pointer pointer)
    {
        var at = Window.FromWorld(new Vector3(pointer.Position, Window.Position.Z));
        return new Vector2(at.X, at.Y);
    }

    /// <summary>What is missing after a move until the content fills the window again.</summary>
    Vector2 Back(Vector2 by)
    {
        var (low, high) = Gaps();
        return new Vector2(Missing(low.X + by.X, high.X - by.X), Missing(low.Y + by.Y, high.Y - by.Y)) * Ways;
    }

    static float Missing(float low, float high) => low > 0 ? -low : high > 0 ? high : 0;

    /// <summary>The empty room between window and content at the lower left and the upper right; below zero where content is hidden there.</summary>
    (Vector2 Low, Vector2 High) Gaps()
    {
        var window = Window.Size;
        var place = Content!.LocalPosition;
        var size = Content.Size * new Vector2(Content.LocalScale.X, Content.LocalScale.Y);
        var low = new Vector2(place.X, place.Y) - Content.Pivot * size + Window.Pivot * window;
        // A content smaller than the window rests where its pivot says.
        var spare = Vector2.Max(window - size, Vector2.Zero);
        low -= spare * Content.Pivot;
        return (low, window - low - size - spare);
    }

    /// <summary>How much of a pull beyond the edge is given way to: less and less.</summary>
    static float Stretch(float over, float size) =>
        size <= 0 ? 0 : (1 - 1 / (MathF.Abs(over) * 0.55f / size + 1)) * size * MathF.Sign(over);
}
