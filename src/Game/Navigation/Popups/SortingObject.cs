namespace KestromModule.Ombrel;

/// <summary>One part of a popup with an order of its own. Lifting it counts from the order it was built with, so it never adds up.</summary>
public sealed class SortingObject(Canvas cv)
{
    readonly int initialValue = cv.Order;

    public int GetSortingOrder() => cv.IsAlive ? cv.Order : initialValue;
    public void AddSortingOrder(int v) => cv.Order = initialValue + v;
    public void ResetSortingOrder() => cv.Order = initialValue;
}
