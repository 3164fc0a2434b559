using System.Numerics;

namespace KestromPlatform.Lumeth.Template;

// What the list is built of, and how it fits into its page.
public sealed partial class LeaderboardTableView
{
    const float Width = 700, Gap = 9, ShelfHeight = 220;
    /// <summary>How much of the list the lower shelf hides.</summary>
    const float ShelfRoom = 172;

    /// <summary>How far below the upper and above the lower edge of the page the list begins and ends.</summary>
    float top, foot;
    Node myItemsRoot = null!, myItemTopPos = null!;
    Image backgroundCurtainTop = null!, backgroundCurtainBottom = null!;

    public static LeaderboardTableView Build(float foot)
    {
        var view = new Node("Table View").Fill().Add<LeaderboardTableView>();
        view.foot = foot;
        view.tableView = Kit.Table(Width, 1000, new Vector2(0, Gap));
        view.tableView.Node.Pivot = Side.Top;
        view.Holds(
            view.tableView,
            view.backgroundCurtainTop = Shelf(Side.UpperLeft, Side.UpperRight),
            view.backgroundCurtainBottom = Shelf(Side.LowerLeft, Side.LowerRight),
            view.myItemTopPos = Place(Side.Top),
            view.myItemsRoot = Place(Side.Bottom).At(0, foot + 13, Side.Bottom));
        view.tableView.OnGetTotalCellItemCount += () => view.Count;
        view.tableView.OnGetCellItemSize += _ => LeaderboardItem.Size;
        view.tableView.OnGetCellItem += view.GetCellItem;
        view.tableView.OnReleaseCellItem += ReleaseCellItem;
        view.tableView.OnScrolling += _ => view.CheckAndActiveMyItem();
        view.Unpin();
        return view;
    }

    /// <summary>As wide as the page.</summary>
    static Image Shelf(Vector2 left, Vector2 right)
    {
        var shelf = Kit.Plate(744, ShelfHeight, Tone.Shelf, shadow: new Shadow(0, left.Y > 0 ? 5 : -4, 6, Color.Of("#2A3A7A5A")));
        shelf.Slices = (44, 44, 44, 44);
        (shelf.Node.AnchorMin, shelf.Node.AnchorMax, shelf.Node.Extent) = (left, right, new Vector2(24, ShelfHeight));
        return shelf;
    }

    static Node Place(Vector2 side)
    {
        var place = Kit.Box(0, 0).At(0, 0, side);
        place.Add<FitsScreen>(fits => fits.Width = Width);
        return place;
    }

    protected override void WhenEnabled()
    {
        Screen.Resized += FitScreen;
        Fit();
    }

    protected override void WhenDisabled() => Screen.Resized -= FitScreen;

    void FitScreen()
    {
        Fit();
        CheckAndActiveMyItem();
    }

    /// <summary>Rows get smaller with the page, the list still reaches down to its foot.</summary>
    void Fit()
    {
        var (page, scale) = (Node.Size, MathF.Min(1, Node.Size.X / Width));
        var list = tableView.Node;
        (list.LocalScale, list.Extent) = (new Vector3(scale), new Vector2(Width, (page.Y - top - foot) / scale));
        list.At(0, -top, Side.Top);
        myItemTopPos.Anchored = new Vector2(0, -top - 12);
        // The upper shelf lies behind the bars, too.
        backgroundCurtainTop.Node.Extent = new Vector2(24, top + 144);
        backgroundCurtainTop.Node.Anchored = new Vector2(0, -(top + 144) / 2);
        backgroundCurtainBottom.Node.Anchored = new Vector2(0, foot + ShelfRoom - ShelfHeight / 2);
    }

    public void BeginAt(float distance)
    {
        top = distance;
        Fit();
    }
}
