using System.Numerics;

namespace KestromModule;

/// <summary>Pages of level buttons in rows and columns, for the carousel on the same node. Pages are used again. Nothing uses it yet.</summary>
public sealed class ScrollRectLevel : Component
{
    readonly List<Node> _pages = [], _pagePool = [];
    int pageCount, width, height;

    /// <summary>Carries the listener.</summary>
    public Node? EventListener { get; set; }
    /// <summary>Without one, pages are empty and as large as this node.</summary>
    public Node? PagePrefab { get; set; }
    public Node? LevelPrefab { get; set; }
    public int PageCount { get => pageCount; set => pageCount = Math.Max(value, 0); }
    /// <summary>Columns and rows of a page.</summary>
    public int Width { get => width; set => width = Math.Max(value, 0); }
    public int Height { get => height; set => height = Math.Max(value, 0); }

    public Vector2 PageSize => PagePrefab?.Size ?? Node.Size;
    public Node RT => Node;
    public ScrollView SR => Node.Get<ScrollView>()!;
    public HorizontalScrollRectSnap HSRS => Node.Get<HorizontalScrollRectSnap>()!;
    public IScrollRectLevel? Listener => EventListener?.Get<IScrollRectLevel>();

    public void Rebuild(int pageCount, int colCount, int rowCount)
    {
        (PageCount, Width, Height) = (pageCount, colCount, rowCount);
        Rebuild();
    }

    public void Rebuild()
    {
        Invalidate();
        if (LevelPrefab == null || SR.Content == null || Width == 0 || Height == 0) return;
        for (var i = 0; i < PageCount; i++) _pages.Add(GetPage());
        UpdateLevels();
        HSRS.Refresh();
    }

    /// <summary>Hides all pages.</summary>
    public void Invalidate()
    {
        _pagePool.ForEach(page => page.Active = false);
        _pages.Clear();
    }

    Node GetPage()
    {
        var page = _pagePool.Find(page => !page.Active) ?? AddPage();
        page.Size = PageSize;
        page.Active = true;
        UpdateRow(page);
        return page;
    }

    Node AddPage()
    {
        var page = PagePrefab?.Copy() ?? new Node();
        page.Name = $"Page {_pagePool.Count}";
        page.SetParent(SR.Content, keepPlace: false);
        var rows = page.GetOrAdd<VerticalLayout>();
        (rows.Widths, rows.Heights) = (ChildSize.Fill, ChildSize.Fill);
        _pagePool.Add(page);
        return page;
    }

    void UpdateRow(Node page) => Each(page, Height, "Row", (row, isShown) =>
    {
        var columns = row.GetOrAdd<HorizontalLayout>();
        (columns.Widths, columns.Heights) = (ChildSize.Fill, ChildSize.Fill);
        if (isShown) UpdateCol(row);
    });

    void UpdateCol(Node row) => Each(row, Width, "Col", (column, _) =>
    {
        if (column.Children.Count > 0) return;
        var level = LevelPrefab!.Copy();
        (level.Name, level.Pivot) = ("Level", Side.Middle);
        level.At(0, 0).SetParent(column, keepPlace: false);
    });

    /// <summary>Shows so many children, hides the rest, and makes the missing ones.</summary>
    static void Each(Node parent, int count, string name, Action<Node, bool> update)
    {
        for (var i = 0; i < Math.Max(count, parent.Children.Count); i++)
        {
            var child = i < parent.Children.Count ? parent.Children[i] : new Node("", parent);
            child.Name = $"{name} {i}";
            child.Active = i < count;
            update(child, child.Active);
        }
    }

    void UpdateLevels()
    {
        if (Listener is not { } listener) return;
        for (var p = 0; p < _pages.Count; p++)
        {
            listener.OnUpdatePage(p, _pages[p]);
            for (var r = 0; r < _pages[p].Children.Count; r++)
                for (var c = 0; c < _pages[p].Children[r].Children.Count; c++)
                    listener.OnUpdateLevel(p, c + r * Width, _pages[p].Children[r].Children[c].Children[0]);
        }
    }
}
