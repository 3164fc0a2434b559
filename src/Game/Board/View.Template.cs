using System.Numerics;

namespace Tessaro;

// The scene of the play view: 720 by 1560, the board above, the row of slots below it.
public partial class View
{
    /// <summary>Above its page, below what the page puts over the board.</summary>
    public const int CanvasOrder = -9000;
    static readonly Vector2 BoardMiddle = new(0, 122);
    const float RowX = -33, RowY = -456, TempRowY = -547;

    public static Node Build() => Build<View>();

    protected static Node Build<T>() where T : View, new()
    {
        var root = Kit.Box(720, 1560);
        root.Name = "PlayView";
        root.Add<Canvas>(canvas => (canvas.Order, canvas.SortsByDepth) = (CanvasOrder, true));
        root.Add<PlayViewScaler>();
        root.Add<T>().Furnish();
        return root;
    }

    void Furnish()
    {
        tileViewRoot = Kit.Box(0, 0, [.. Cells().Select(cell => cell.Node)]);
        ground = Ground.Build(BoardMiddle);
        topBackground = [BackgroundTileGroup.Top(0, false), BackgroundTileGroup.Top(1, true)];
        leftBackground = [BackgroundTileGroup.Left(0, false), BackgroundTileGroup.Left(1, true)];
        rightBackground = [BackgroundTileGroup.Right(0, false), BackgroundTileGroup.Right(1, true)];
        var grid = Kit.Box(0, 0, tileViewRoot);
        foreach (var group in topBackground.Concat(leftBackground).Concat(rightBackground)) grid.Holds(group);
        var board = Kit.Box(0, 0, ground, grid).At(BoardMiddle.X, BoardMiddle.Y);
        viewScaler = board.Add<TileViewScaler>(scaler => scaler.Initialize(grid));

        memoryViewRoot = MemoryRow.Build(out extraMemory, out warningFrame).At(-MemoryRow.Width / 2, 0);
        // It swells and shakes about its middle, but grows to the right.
        memoryPlace = Kit.Box(0, 0, memoryViewRoot).At(RowX, RowY);
        tempMemoryViewRoot = MemoryRow.BuildTemp(out tempPlate, out tempSlots).At(RowX, TempRowY);
        extraPlace = Kit.Art("extra-slot").At(248, RowY + 4);
        foreach (var below in new[] { memoryPlace, tempMemoryViewRoot, extraPlace.Node })
            below.LocalPosition = below.LocalPosition with { Z = MemoryRow.Depth };

        magnetAbilityView = MagnetAbilityView.Build();
        magnetAbilityView.Node.Active = false;
        shuffleAbilityView = ShuffleAbilityView.Build();
        Node.Holds(board, tempMemoryViewRoot, extraPlace, memoryPlace, magnetAbilityView, shuffleAbilityView);
    }

    /// <summary>In the order of the tiles: from the lower left, row by row.</summary>
    static IEnumerable<TileView> Cells()
    {
        for (var y = 0; y < Constants.Height; y++)
            for (var x = 0; x < Constants.Width; x++)
                yield return CellAt(x, y);
    }

    /// <summary>Also beyond the board.</summary>
    internal static TileView CellAt(int x, int y) =>
        TileView.Build((x - (Constants.Width - 1) / 2f) * Constants.CellSize, (y - (Constants.Height - 1) / 2f) * Constants.CellSize);
}
