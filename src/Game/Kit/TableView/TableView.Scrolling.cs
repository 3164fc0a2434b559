using System.Collections;
using System.Numerics;

namespace KestromModule.UI.Extensions;

// Setting up, and scrolling.
public partial class TableView
{
    /// <summary>How far the table reaches beyond its viewport: left, right, top and bottom.</summary>
    protected Vector4 viewportMargin;

    /// <summary>Counts the moves to an item: only the latest goes on.</summary>
    int move;

    float LeadingMargin => IsVertical ? Way < 0 ? viewportMargin.Z : viewportMargin.W : Way > 0 ? viewportMargin.X : viewportMargin.Y;

    void CheckInitialize()
    {
        if (isInitialized) return;
        if (IsHorizontal == IsVertical)
        {
            Debugger.Error("Table view must have only one scroll direction!");
            return;
        }
        var edge = Way > 0 ? 0f : 1;
        var side = IsVertical ? new Vector2(0.5f, edge) : new Vector2(edge, 0.5f);
        if (Content is not { } content || !IsSame(content.AnchorMin, side) || !IsSame(content.AnchorMax, side) || !IsSame(content.Pivot, side))
        {
            Debugger.Error((IsVertical, itemAlign) switch
            {
                (true, ItemAlign.LeftOrTop) => "Vertical-Top must content set center-top anchored!",
                (true, _) => "Vertical-Bottom must content set center-bottom anchored!",
                (_, ItemAlign.LeftOrTop) => "Horizontal-Left must content set left-center anchored!",
                _ => "Horizontal-Right must content set right-center anchored!",
            });
            return;
        }
        viewportMargin = Viewport == null ? Vector4.Zero : Margin(Node, Viewport);
        Scrolled += OnScroll;
        isInitialized = true;
    }

    static Vector4 Margin(Node table, Node viewport)
    {
        var (outer, inner) = (Box(table), Box(viewport));
        var beyond = (outer.Size - inner.Size) / 2;
        var shift = outer.Middle - inner.Middle;
        return new Vector4(beyond.X - shift.X, beyond.X + shift.X, beyond.Y + shift.Y, beyond.Y - shift.Y);

        static (Vector2 Middle, Vector2 Size) Box(Node node)
        {
            var scale = node.WorldScale;
            var size = node.Size * new Vector2(node.LocalScale.X, node.LocalScale.Y);
            return (new Vector2(node.Position.X / scale.X, node.Position.Y / scale.Y) - size * (node.Pivot - new Vector2(0.5f)), size);
        }
    }

    void OnScroll()
    {
        OnScrolling?.Invoke(Content!.Anchored);
        if (groups.Count == 0) return;
        var (front, back) = VisibleGroups();
        for (var i = 0; i < groups.Count; i++)
        {
            var isSeen = i >= front && i <= back;
            if (isSeen == groups[i].isShown) continue;
            if (isSeen) FillGroup(i);
            else ReleaseGroup(i);
        }
    }

    /// <summary>Scrolls until the item's group stands at that share of the free room of the view: 0 at the edge where the list begins.</summary>
    public virtual void FocusItem(int index, float posRate, float duration = 0)
    {
        CheckInitialize();
        if (groups.Count == 0) return;
        var target = PlaceOf(groups[NearestGroup(index)].rect, Math.Clamp(posRate, 0, 1));
        StopMovement();
        move++;
        if (IsSame(duration, 0))
        {
            Content!.Anchored = target;
            OnScroll();
        }
        else StartRoutine(CoMoveContent(target, duration));
    }

    Vector2 PlaceOf(Rect group, float rate)
    {
        var target = Vector2.Zero;
        float view = (Viewport ?? Node).Size[Along], hidden = Content!.Size[Along] - view;
        if (hidden <= 0) return target;
        var (from, length) = Span(group);
        var place = -from + Way * rate * (view - length);
        target[Along] = Way < 0 ? Math.Clamp(place, 0, hidden) : Math.Clamp(place, -hidden, 0);
        return target;
    }

    /// <summary>Slow at both ends.</summary>
    IEnumerator CoMoveContent(Vector2 destPos, float duration)
    {
        var source = Content!.Anchored;
        var (own, elapsed) = (move, 0f);
        while (elapsed <= duration)
        {
            yield return null;
            if (own != move) yield break;
            elapsed += Frame.Delta;
            var t = Math.Clamp(elapsed / duration, 0, 1);
            Content.Anchored = Vector2.Lerp(source, destPos, t * t * (3 - 2 * t));
        }
    }

    static bool IsSame(Vector2 a, Vector2 b) => IsSame(a.X, b.X) && IsSame(a.Y, b.Y);
    static bool IsSame(float a, float b) => MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), float.Epsilon * 8);
}
