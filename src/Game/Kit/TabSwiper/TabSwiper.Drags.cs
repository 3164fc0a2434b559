using System.Numerics;

namespace KestromModule.TabSwiper;

// Swiping.
public abstract partial class TabSwiper
{
    int pointerId;
    double dragStartTime;

    protected override void EachFrame()
    {
        if (Controls.Touches is [{ WentDown: true }, ..]) dragStartTime = Frame.UnscaledTime;
    }

    public virtual void WhenDragStart(Pointer pointer) => pointerId = pointer.Id;

    public virtual void WhenDrag(Pointer pointer)
    {
        if (pointer.Id != pointerId || currentTabInfo is not { } current) return;
        var difference = GetTouchDifference(pointer, current);
        if (CanShowDrag(difference, (float)(Frame.UnscaledTime - dragStartTime)))
            tabParent.Anchored = new Vector2(-current.position.X - difference, -current.position.Y);
        var next = current.index + (int)((difference >= 0 ? 1 : -1) + difference / TabSize.X);
        if (GetTabInfo(next) is { } neighbour) LoadTabInfo(neighbour);
    }

    public virtual void WhenDragEnd(Pointer pointer)
    {
        if (currentTabInfo is not { } current) return;
        var target = current.index + StepsOf(GetTouchDifference(pointer, current) / TabSize.X);
        GoToTab(Math.Clamp(target, 0, ActiveTabCount), playAnim: true).Forget();
    }

    /// <summary>A drag can be kept from moving the strip at once.</summary>
    protected virtual bool CanShowDrag(float difference, float dragTime) => true;

    /// <summary>Up to a whole tab a swipe goes on by one, beyond that by the nearest number.</summary>
    int StepsOf(float tabs)
    {
        var length = MathF.Abs(tabs);
        if (length < percentThreshold) return 0;
        return (tabs >= 0 ? 1 : -1) * (length < 1 ? 1 : (int)(length + 0.5f));
    }

    /// <summary>Never past the first or the last tab.</summary>
    float GetTouchDifference(Pointer pointer, TabInfo current)
    {
        var moved = (pointer.PressedAt.X - pointer.Position.X) * (TabSize.X / Screen.Size.X);
        var last = TabSize.X * (ActiveTabCount - 1);
        return Math.Clamp(moved + current.position.X, 0, last) - current.position.X;
    }
}
