using System.Numerics;

namespace KestromModule;

/// <summary>Turns the horizontal scroll view on its node into a carousel: after a drag it glides to the nearest item, after a flick to the
/// next.</summary>
public sealed partial class HorizontalScrollRectSnap : Component, IDragStart, IDrag, IDragEnd
{
    readonly List<Node> _items = [];
    Node? _targetItem;
    int lastIndex;
    bool _dragging;
    double _beginTime;
    float _beginPosX;

    /// <summary>Carries the listener.</summary>
    public Node? EventListener { get; set; }
    /// <summary>The gap between items is as wide as the margin beside the first.</summary>
    public bool UseScreenSpacing { get; set; }
    /// <summary>The share of the way that is left which it covers in a frame.</summary>
    public float SnapSpeed { get; set; } = 0.5f;
    public bool UseSwipeBySpeed { get; set; } = true;
    /// <summary>The longest drag, in seconds, that can be a flick, and its speed in widths a second.</summary>
    public float SwipeThresholdTime { get; set; } = 0.2f;
    public float SwipeSensitivity { get; set; } = 0.3f;

    public ScrollView SR => Node.Get<ScrollView>()!;
    public HorizontalLayout HLG => SR.Content!.GetOrAdd<HorizontalLayout>();
    public Fitter CSF => SR.Content!.GetOrAdd<Fitter>();
    public Node RT => Node;
    public IScrollRectSnap? Listener => EventListener?.Get<IScrollRectSnap>();
    public event Action<int, Node>? OnChangeItem;

    float ViewWidth => (SR.Viewport ?? Node).Size.X;

    /// <summary>What it glides to, or stands at.</summary>
    public Node? TargetItem
    {
        get => _targetItem;
        set
        {
            _targetItem = value;
            if (value == null || _items.IndexOf(value) is var index && index == lastIndex) return;
            OnChangeItem?.Invoke(index, value);
            Listener?.OnChangeItem(index, value);
            lastIndex = index;
            UpdateDots();
        }
    }

    protected override void WhenStarted() => RefreshLater().Forget();

    /// <summary>The items are there at the end of the frame.</summary>
    async Task RefreshLater()
    {
        await Frame.End();
        if (IsAlive) Refresh();
    }

    /// <summary>Collects the items and lays them out, so that the first and the last can stand in the middle.</summary>
    public void Refresh()
    {
        if (SR.Content is not { } content) return;
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (Vector2.Zero, Vector2.UnitY, Side.Left);
        (content.Extent, content.Anchored) = (Vector2.Zero, Vector2.Zero);
        (SR.Edge, SR.HasInertia) = (ScrollEdge.Free, false);
        (HLG.Align, CSF.FitsHeight) = (Side.Left, false);
        _items.Clear();
        _items.AddRange(content.Children.Where(child => child.Active));
        for (var i = 0; i < _items.Count; i++) Listener?.OnUpdateItem(i, _items[i]);
        if (_items.Count > 0)
        {
            int left = (int)((ViewWidth - _items[0].Size.X) / 2), right = (int)((ViewWidth - _items[^1].Size.X) / 2);
            HLG.Padding = (left, 0, right, 0);
            if (UseScreenSpacing) HLG.Spacing = left;
        }
        Layout.Now();
        RefreshIndicator();
    }

    public void Move(int index, bool immediately)
    {
        if (immediately) MoveImmediately(_items[index]);
        else TargetItem = _items[index];
    }

    public void Prev(bool immediately = false) => Step(-1, immediately);
    public void Next(bool immediately = false) => Step(1, immediately);

    public void MoveImmediately(Node target)
    {
        SR.Content!.Anchored = new Vector2(RestOf(target), SR.Content.Anchored.Y);
        TargetItem = target;
    }

    /// <summary>The one nearest to the middle; the first of two.</summary>
    public Node? GetClosestItem() => _items.MinBy(item => MathF.Abs(SR.Content!.Anchored.X - RestOf(item)));

    void Step(int by, bool immediately)
    {
        if ((TargetItem ?? GetClosestItem()) is not { } current) return;
        Move(Math.Clamp(_items.IndexOf(current) + by, 0, _items.Count - 1), immediately);
    }

    /// <summary>Where the content stands when the item is in the middle.</summary>
    float RestOf(Node item) => _items[0].Anchored.X - item.Anchored.X;

    protected override void EachFrame()
    {
        if (_targetItem is not { } target || SR.Content is not { } content || _items.Count == 0) return;
        float at = content.Anchored.X, rest = RestOf(target), hidden = content.Size.X - ViewWidth;
        if (MathF.Abs(at - rest) < 1)
        {
            content.Anchored = new Vector2(rest, 0);
            _targetItem = null;
            return;
        }
        var goal = at > 0 ? 0 : at < -1 - hidden ? -hidden : rest;
        content.Anchored = new Vector2(at + (goal - at) * Math.Clamp(SnapSpeed, 0, 1), 0);
    }

    public void WhenDragStart(Pointer pointer)
    {
        (_dragging, _targetItem) = (true, null);
        (_beginTime, _beginPosX) = (Frame.Time, pointer.Position.X);
    }

    public void WhenDrag(Pointer pointer)
    {
        if (!_dragging) (_dragging, _targetItem) = (true, null);
    }

    public void WhenDragEnd(Pointer pointer)
    {
        _dragging = false;
        var seconds = (float)(Frame.Time - _beginTime);
        var speed = (_beginPosX - pointer.Position.X) / MathF.Max(seconds, 0.001f);
        if (!UseSwipeBySpeed || seconds > SwipeThresholdTime || MathF.Abs(speed) < Node.Size.X * SwipeSensitivity) TargetItem = GetClosestItem();
        else if (speed < 0) Prev();
        else Next();
    }
}
