using System.Numerics;

namespace KestromModule.TabSwiper;

/// <summary>On a scroll view inside a tab: a drag that is clearly sideways moves the tabs instead. Nothing uses it yet.</summary>
public sealed class SwipeConflictHandler : Component, IDragStart, IDrag, IDragEnd
{
    ScrollView scrollRect = null!;
    IDragStart? parentBeginDragHandler;
    IDrag? parentDragHandler;
    IDragEnd? parentEndDragHandler;
    bool isHorizontalSwipe;
    int pointerId;

    /// <summary>How much more sideways than upwards it has to go.</summary>
    public float dragSensitivity { get; set; } = 0.1f;

    protected override void WhenStarted()
    {
        scrollRect = Node.Get<ScrollView>()!;
        for (var node = Node.Parent; node != null && parentDragHandler == null && parentEndDragHandler == null; node = node.Parent)
            (parentBeginDragHandler, parentDragHandler, parentEndDragHandler) = (node.Get<IDragStart>(), node.Get<IDrag>(), node.Get<IDragEnd>());
    }

    /// <summary>The end of a drag is not heard while its tab is off.</summary>
    protected override void WhenDisabled()
    {
        if (isHorizontalSwipe) scrollRect.Enabled = true;
        isHorizontalSwipe = false;
    }

    public void WhenDragStart(Pointer pointer)
    {
        pointerId = pointer.Id;
        var way = pointer.PressedAt - pointer.Position;
        way = way.Length() > 0.00001f ? Vector2.Normalize(way) : Vector2.Zero;
        var sideways = MathF.Abs(way.X) - dragSensitivity;
        isHorizontalSwipe = sideways >= 0 && MathF.Min(sideways, 1) > MathF.Abs(way.Y);
        if (!isHorizontalSwipe) return;
        scrollRect.Enabled = false;
        // Else the tabs would wait for another finger.
        parentBeginDragHandler?.WhenDragStart(pointer);
    }

    public void WhenDrag(Pointer pointer)
    {
        if (isHorizontalSwipe && pointer.Id == pointerId) parentDragHandler?.WhenDrag(pointer);
    }

    public void WhenDragEnd(Pointer pointer)
    {
        if (!isHorizontalSwipe || pointer.Id != pointerId) return;
        parentEndDragHandler?.WhenDragEnd(pointer);
        scrollRect.Enabled = true;
        scrollRect.WhenDragEnd(pointer);
    }
}
