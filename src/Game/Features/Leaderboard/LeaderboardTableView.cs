using System.Numerics;
using KestromModule.UI.Extensions;

namespace Fennoway.Game;

/// One ranked list. While the player's own row is scrolled out of sight, a copy of it stays on a shelf at that edge.
public sealed class LeaderboardTableView : Component
{
    const float Width = 700, Gap = 9, TabBar = 136, ShelfHeight = 220;

    /// How far below the upper edge of the screen the list begins.
    float top = 316;
    Node myItemsRoot = null!, myItemTopPos = null!;
    Image backgroundCurtainTop = null!, backgroundCurtainBottom = null!;

    public TableView tableView { get; private set; } = null!;

    public static LeaderboardTableView Build()
    {
        var view = new Node("Table View").Fill().Add<LeaderboardTableView>();
        view.tableView = Kit.Table(Width, 1000, new Vector2(0, Gap));
        view.tableView.Node.Pivot = Side.Top;
        view.Holds(
            view.tableView,
            view.backgroundCurtainTop = Shelf(Side.UpperLeft, Side.UpperRight),
            view.backgroundCurtainBottom = Shelf(Side.LowerLeft, Side.LowerRight),
            view.myItemTopPos = Place(Side.Top),
            view.myItemsRoot = Place(Side.Bottom));
        view.Unpin();
        return view;
    }

    /// As wide as the screen.
    static Image Shelf(Vector2 left, Vector2 right)
    {
        var shelf = Kit.Plate(744, ShelfHeight, Tone.Shelf, shadow: new Shadow(0, left.Y > 0 ? 5 : -4, 6, Color.Of("#2A3A7A5A")));
        shelf.Slices = (44, 44, 44, 44);
        (shelf.Node.AnchorMin, shelf.Node.AnchorMax, shelf.Node.Extent) = (left, right, new Vector2(24, ShelfHeight));
        return shelf;
    }

    static Node Place(Vector2 side)
    {
        var place = Kit.Box(0, 0).At(0, TabBar + 13, side);
        place.Add<FitsScreen>(fits => fits.Width = Width);
        return place;
    }

    protected override void WhenEnabled()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void WhenDisabled() => Screen.Resized -= Fit;

    /// Rows get smaller with the screen, the list still reaches down to the tabs.
    void Fit()
    {
        var scale = MathF.Min(1, Screen.Size.X / Width);
        var list = tableView.Node;
        (list.LocalScale, list.Extent) = (new Vector3(scale), new Vector2(Width, (Screen.Size.Y - top - TabBar) / scale));
        list.At(0, -top, Side.Top);
        myItemTopPos.Anchored = new Vector2(0, -top - 12);
        // The upper shelf lies behind the bars, too.
        backgroundCurtainTop.Node.Extent = new Vector2(24, top + 144);
        backgroundCurtainTop.Node.Anchored = new Vector2(0, -(top + 144) / 2);
        backgroundCurtainBottom.Node.Anchored = new Vector2(0, TabBar + 172 - ShelfHeight / 2);
    }

    public void BeginAt(float distance)
    {
        top = distance;
        Fit();
    }

    /// Its place on the shelf is 80 above the one and 50 below the other.
    public void Pin(Node row, bool toBottom)
    {
        row.SetParent(toBottom ? myItemsRoot : myItemTopPos, keepPlace: false);
        row.At(0, toBottom ? 80 : -50);
        (backgroundCurtainBottom.Node.Active, backgroundCurtainTop.Node.Active) = (toBottom, !toBottom);
    }

    public void Unpin() => backgroundCurtainTop.Node.Active = backgroundCurtainBottom.Node.Active = false;

    /// The rows come one after another, from the first down.
    public void Appear()
    {
        var rows = tableView.Content!.Children;
        for (var i = 0; i < rows.Count; i++)
        {
            var (row, group, after) = (rows[i], rows[i].GetOrAdd<Group>(), 0.045f * i);
            var place = row.Anchored;
            (row.Anchored, group.Alpha) = (place - new Vector2(0, 90), 0);
            row.MoveTo(place, 0.3f, Ease.OutCubic).After(after);
            group.FadeTo(1, 0.16f).After(after);
        }
    }
}
