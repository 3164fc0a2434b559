using System.Numerics;

namespace KestromModule.UI.Extensions;

/// <summary>A scrolling list that has cells only for the part that is seen. Whoever uses it says how many items there are and how large each is,
/// hands out a cell when one comes into sight, and takes it back when it leaves.</summary>
public partial class TableView : ScrollView
{
    protected readonly List<CellGroup> groups = [];
    protected Vector2[] itemSizes = [];
    protected bool isInitialized;

    public event Func<int>? OnGetTotalCellItemCount;
    public event Func<int, Vector2>? OnGetCellItemSize;
    /// <summary>The cell already hangs under the content.</summary>
    public event Func<int, Node>? OnGetCellItem;
    public event Action<Node>? OnReleaseCellItem;
    /// <summary>Told the content's place whenever it has moved.</summary>
    public event Action<Vector2>? OnScrolling;

    public ItemAlign itemAlign { get; set; }
    /// <summary>Between cells and between groups.</summary>
    public Vector2 spacing { get; set; }
    public ItemAlign Align => itemAlign;
    public Vector2 Spacing => spacing;

    // The list runs along one axis, 0 for x and 1 for y, away from the edge where it begins: up or right is 1, down or left -1.
    int Along => IsVertical ? 1 : 0;
    int Across => 1 - Along;
    int Way => IsVertical == (itemAlign == ItemAlign.LeftOrTop) ? -1 : 1;

    protected override void WhenCreated() => CheckInitialize();

    /// <summary>Rebuilds everything from the data source, within the call. Then scrolls to an item, or stays where it is.</summary>
    public virtual void RefreshAll(bool resetPos, int focusIdx = 0, float focusPosRate = 0, float focusDuration = 0)
    {
        CheckInitialize();
        ClearAllCells();
        if (!isInitialized) return;
        itemSizes = new Vector2[OnGetTotalCellItemCount?.Invoke() ?? 0];
        for (var i = 0; i < itemSizes.Length; i++) itemSizes[i] = OnGetCellItemSize?.Invoke(i) ?? Vector2.Zero;
        Content!.Size = GroupItems();
        // On the way to an item, too, there is something to see from the start.
        if (!resetPos || focusDuration > 0) FillVisible();
        if (resetPos) FocusItem(focusIdx, focusPosRate, focusDuration);
    }

    /// <summary>Hands every cell back and forgets the groups.</summary>
    public virtual void ClearAllCells()
    {
        CheckInitialize();
        foreach (var group in groups) HandBack(group);
        groups.Clear();
    }

    /// <summary>The cell that shows the item; none while it is out of sight.</summary>
    public Node? GetListItem(int index) =>
        GroupOf(index) is var found and >= 0 && groups[found].items is { } cells ? cells[index - groups[found].startIdx] : null;

    /// <summary>Where the item's group lies; for an index that there isn't, the last one.</summary>
    public Rect GetGroupRect(int index) => groups.Count == 0 ? default : groups[NearestGroup(index)].rect;

    public virtual void FillGroup(int groupIdx)
    {
        var group = groups[groupIdx];
        HandBack(group);
        var cells = new Node[group.endIdx - group.startIdx + 1];
        for (var i = 0; i < cells.Length; i++) cells[i] = OnGetCellItem?.Invoke(group.startIdx + i)
            ?? throw new InvalidOperationException($"{Node.Name} has no cell for item {group.startIdx + i}");
        Place(group.rect, cells);
        groups[groupIdx] = group with { items = cells, isShown = true };
    }

    public virtual void ReleaseGroup(int groupIdx)
    {
        var group = groups[groupIdx];
        if (group.items == null) return;
        HandBack(group);
        groups[groupIdx] = group with { items = null, isShown = false };
    }

    void HandBack(in CellGroup group)
    {
        foreach (var cell in group.items ?? []) OnReleaseCellItem?.Invoke(cell);
    }

    /// <summary>Side by side on the group's middle line.</summary>
    void Place(Rect rect, Node[] cells)
    {
        var edge = Way > 0 ? 0f : 1;
        var (side, pivot) = IsVertical ? (new Vector2(0, edge), new Vector2(0, 0.5f)) : (new Vector2(edge, 1), new Vector2(0.5f, 1));
        var at = IsVertical ? new Vector2(0, rect.Y + Way * rect.Height / 2) : new Vector2(rect.X + Way * rect.Width / 2, 0);
        foreach (var cell in cells)
        {
            cell.Pivot = pivot;
            cell.At(at.X, at.Y, side);
            at[Across] += (cell.Size[Across] + spacing[Across]) * (IsVertical ? 1 : -1);
        }
    }
}
