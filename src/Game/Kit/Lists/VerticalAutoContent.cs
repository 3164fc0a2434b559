using System.Numerics;

namespace KestromModule;

/// <summary>The content of a vertical scroll view that has items only where they are seen. Nothing uses it yet.</summary>
public class VerticalAutoContent : Component
{
    readonly LinkedList<(int Index, Node Item)> createdObjects = [];
    // The items alive are those from first up to, but without, next. Where none is alive, both tell where the list would go on.
    int first, next;
    float displayedMin, displayedMax;

    public Node viewRectTransform { get; set; } = null!;
    public IAutoContentGenerator? Generator { get; private set; }

    public void SetGenerator(IAutoContentGenerator? generator)
    {
        ClearCells();
        Generator = generator;
        Node.Extent = new Vector2(0, generator?.GetTotalSize() ?? 0);
    }

    public void ClearCells()
    {
        foreach (var (_, item) in createdObjects) Generator?.OnRelease(item);
        createdObjects.Clear();
        (first, next, displayedMin, displayedMax) = (0, 0, 0, 0);
    }

    protected override void LateInFrame() => UpdateItems();

    /// <summary>What has left goes first, so that a jump passes over what lies between without making it.</summary>
    protected virtual void UpdateItems()
    {
        if (Generator is not { } generator) return;
        var viewMin = MathF.Max(Node.Anchored.Y, 0);
        var viewMax = MathF.Min(generator.GetTotalSize(), viewMin + viewRectTransform.Size.Y);
        while (next > first && viewMax < displayedMax - generator.GetSize(next - 1)) DeleteItemAtEnd(generator);
        while (next > first && viewMin > displayedMin + generator.GetSize(first)) DeleteItemAtStart(generator);
        while (viewMax > displayedMax) NewItemAtEnd(generator, viewMin);
        while (viewMin < displayedMin && first > 0) NewItemAtStart(generator, viewMax);
    }

    void NewItemAtEnd(IAutoContentGenerator generator, float viewMin)
    {
        var (top, size) = (displayedMax, generator.GetSize(next));
        if (size <= 0) throw new InvalidOperationException($"displayedMax Must Increase: {displayedMax}");
        var isPassedOver = createdObjects.Count == 0 && top + size < viewMin;
        if (!isPassedOver) createdObjects.AddLast((next, CreateItem(generator, next, top, size)));
        (next, displayedMax) = (next + 1, top + size);
        if (isPassedOver) (first, displayedMin) = (next, displayedMax);
    }

    void NewItemAtStart(IAutoContentGenerator generator, float viewMax)
    {
        var size = generator.GetSize(first - 1);
        if (size <= 0) throw new InvalidOperationException($"displayedMin Must Decrease: {displayedMin}, {Node.Anchored.Y}");
        var top = displayedMin - size;
        var isPassedOver = createdObjects.Count == 0 && viewMax < top;
        if (!isPassedOver) createdObjects.AddFirst((first - 1, CreateItem(generator, first - 1, top, size)));
        (first, displayedMin) = (first - 1, top);
        if (isPassedOver) (next, displayedMax) = (first, displayedMin);
    }

    void DeleteItemAtEnd(IAutoContentGenerator generator)
    {
        displayedMax -= generator.GetSize(--next);
        generator.OnRelease(createdObjects.Last!.Value.Item);
        createdObjects.RemoveLast();
    }

    void DeleteItemAtStart(IAutoContentGenerator generator)
    {
        displayedMin += generator.GetSize(first++);
        generator.OnRelease(createdObjects.First!.Value.Item);
        createdObjects.RemoveFirst();
    }

    Node CreateItem(IAutoContentGenerator generator, int index, float top, float size)
    {
        var item = generator.OnInstantiate() ?? throw new InvalidOperationException($"Cannot Instantiate: {index}");
        item.SetParent(Node, keepPlace: false);
        item.LocalScale = Vector3.One;
        item.At(0, -top - size / 2, Side.Top);
        item.Active = true;
        generator.OnUpdateItemInfo(index, item);
        return item;
    }
}
