using System.Numerics;

namespace Tessaro;

/// <summary>Closed cells around the board, so that its border goes on: a strip above it or a column beside it.
/// Where a truck points outwards, the columns of that side open a gap, with a gate next to the board.</summary>
public sealed class BackgroundTileGroup : Component
{
    /// <summary>How many cells the strip above the board begins to the left of it.</summary>
    const int StripStart = 5;

    /// <summary>0 next to the board, then further out.</summary>
    public int index;
    /// <summary>The outermost one ends in open ground.</summary>
    public bool edge;

    readonly List<EntryBreakerHandler> entrybreakers = [];
    readonly Dictionary<int, EntryBreakerHandler> entrybreakerDict = [];
    TileView[]? tileViews;

    /// <summary>In a column the lowest comes first.</summary>
    public TileView[] TileViews => tileViews ??= [.. Node.AllBelow<TileView>(withInactive: true)];

    public static BackgroundTileGroup Top(int index, bool edge) => Build("Top", index, edge,
        Enumerable.Range(-StripStart, Constants.Width + 2 * StripStart).Select(x => (x, Constants.Height + index)));

    public static BackgroundTileGroup Left(int index, bool edge) => Column("Left", index, edge, -1 - index);
    public static BackgroundTileGroup Right(int index, bool edge) => Column("Right", index, edge, Constants.Width + index);

    static BackgroundTileGroup Column(string name, int index, bool edge, int x) =>
        Build(name, index, edge, Enumerable.Range(0, Constants.Height).Select(y => (x, y)));

    static BackgroundTileGroup Build(string name, int index, bool edge, IEnumerable<(int X, int Y)> cells)
    {
        var node = Kit.Box(0, 0, [.. cells.Select(cell => View.CellAt(cell.X, cell.Y).Node)]);
        node.Name = name;
        return node.Add<BackgroundTileGroup>(group => (group.index, group.edge) = (index, edge));
    }

    public void DrawTop(Controller controller, Theme theme)
    {
        ClearEntryBreaker();
        for (var i = 0; i < TileViews.Length; i++)
        {
            var view = TileViews[i];
            view.Reset();
            view.SetQuad(false);
            view.DestroyDeco();
            view.DrawDecoTree(theme);
            view.DrawDecoTube(theme);
            bool IsOpenBelow(int x) => index == 0 && IsOpen(controller, x - StripStart, Constants.Height - 1);
            view.DrawQuadrant(
                openL: i == 0, openR: i == TileViews.Length - 1, openU: index != 0 && edge, openD: IsOpenBelow(i),
                openLD: IsOpenBelow(i - 1), openLU: false, openRU: false, openRD: IsOpenBelow(i + 1));
        }
    }

    public void DrawLeft(Controller controller) => DrawSide(controller, Direction.LEFT);
    public void DrawRight(Controller controller) => DrawSide(controller, Direction.RIGHT);

    void DrawSide(Controller controller, Direction side)
    {
        ClearEntryBreaker();
        CheckCanPassThroughToDirection(controller, side);
        for (var i = 0; i < TileViews.Length; i++)
        {
            TileViews[i].SetQuad(false);
            if (i == 0) TileViews[i].SetBottomMesh(true);
            var up = i + 1 < TileViews.Length && TileViews[i + 1].Tile.IsOpened;
            var down = i == 0 || TileViews[i - 1].Tile.IsOpened;
            var outside = index != 0 && edge;
            if (side == Direction.RIGHT)
                TileViews[i].DrawQuadrant(IsBoardOpen(i), outside, up, down, IsBoardOpen(i - 1), IsBoardOpen(i + 1), false, false);
            else
                TileViews[i].DrawQuadrant(outside, IsBoardOpen(i), up, down, false, false, IsBoardOpen(i + 1), IsBoardOpen(i - 1));
        }

        bool IsBoardOpen(int y) => index == 0 && IsOpen(controller, side == Direction.RIGHT ? Constants.Width - 1 : 0, y);
    }

    static bool IsOpen(Controller controller, int x, int y) => TileUtility.GetTile(x, y, controller.Tiles) is { IsOpened: true };

    public void CheckCanPassThroughToDirection(Controller controller, Direction direction)
    {
        for (var i = 0; i < TileViews.Length; i++)
        {
            var isOpen = CanPassThroughToDirection(controller, direction, i);
            TileViews[i].Reset();
            TileViews[i].SetTile(new Tile(new TileModel { isOpened = isOpen }));
            TileViews[i].Redraw();
            if (isOpen && index == 0) PutEntryBreaker(i, direction);
        }
    }

    void PutEntryBreaker(int row, Direction direction)
    {
        var gate = Resources.Build("Entrybreaker", TileViews[row].Node)!.Get<EntryBreakerHandler>()!;
        gate.Node.LocalPosition = Vector3.Zero;
        gate.Node.LocalScale = Vector3.One;
        gate.Node.LocalAngles = new Vector3(0, 0, direction == Direction.LEFT ? -90 : 90);
        entrybreakers.Add(gate);
        entrybreakerDict.Add(row, gate);
    }

    /// <summary>Whether a truck in that row wants to leave to that side.</summary>
    public static bool CanPassThroughToDirection(Controller controller, Direction direction, int i) =>
        FindEntityOnLine<SinkerPiece>(controller, i).Any(x => (Direction)controller.Tiles[x + Constants.Width * i].Piece!.Model.commonIntParam == direction);

    public static IEnumerable<int> FindEntityOnLine<T>(Controller controller, int y) where T : Entity =>
        Enumerable.Range(0, Constants.Width).Where(x => TileUtility.GetTile(x, y, controller.Tiles)?.Piece is T);

    public void ClearEntryBreaker()
    {
        foreach (var gate in entrybreakers) gate.Node.DestroyNow();
        entrybreakers.Clear();
        entrybreakerDict.Clear();
    }

    /// <summary>Lets a truck out.</summary>
    public async Task PlayEntryBreakerAnimation(int y)
    {
        if (!entrybreakerDict.TryGetValue(y, out var gate)) return;
        gate.PlayOpen();
        await Frame.Delay(1000);
        if (gate.IsAlive) gate.PlayClose();
    }
}
