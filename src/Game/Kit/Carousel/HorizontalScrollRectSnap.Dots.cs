using System.Numerics;

namespace KestromModule;

// One dot for each item.
public sealed partial class HorizontalScrollRectSnap
{
    readonly List<Image> _icons = [];
    Node? _indicatorParent;

    public Picture? ActiveIcon { get; set; }
    public Picture? DeactiveIcon { get; set; }
    public ITEM_INDICATOR_ALIGN ItemIndicatorAlign { get; set => Redraw(ref field, value); }
    /// <summary>Between the dots.</summary>
    public float IndicatorInterval { get; set => Redraw(ref field, value); }
    /// <summary>How far the dots stand outside.</summary>
    public float IndicatorOffset { get; set => Redraw(ref field, value); }
    public Node IndicatorParent => _indicatorParent ??= new Node("Indicator", Node);

    void Redraw<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsRunning) RefreshIndicator();
    }

    void RefreshIndicator()
    {
        IndicatorParent.Active = ItemIndicatorAlign != ITEM_INDICATOR_ALIGN.DISABLE;
        if (!IndicatorParent.Active) return;
        while (_icons.Count < _items.Count)
            _icons.Add(new Node("Icon", IndicatorParent).Add<Image>(icon => icon.Catches = false));
        UpdateDots();
        if (_items.Count == 0) return;
        var size = _icons[0].Node.Size;
        var isTop = ItemIndicatorAlign == ITEM_INDICATOR_ALIGN.TOP;
        var inside = size.Y / 2 - IndicatorOffset;
        IndicatorParent.At(0, isTop ? -inside : inside, isTop ? Side.Top : Side.Bottom);
        for (var i = 0; i < _items.Count; i++)
            _icons[i].Node.Anchored = new Vector2(-size.X * (_items.Count - 1) / 2 + (size.X + IndicatorInterval) * i, 0);
    }

    void UpdateDots()
    {
        for (var i = 0; i < _icons.Count; i++)
        {
            _icons[i].Node.Active = i < _items.Count;
            _icons[i].Picture = i == lastIndex ? ActiveIcon : DeactiveIcon;
            _icons[i].FitToPicture();
        }
    }
}
