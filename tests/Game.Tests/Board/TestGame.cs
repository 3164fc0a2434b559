using Tessaro;

namespace Fennoway.Tests.Game;

/// <summary>A phase on the real board, pressed as with a finger.</summary>
sealed class TestGame : TestApp
{
    public TestGame(Level level, int seed = 1)
    {
        Dice.Seed(seed);
        var board = View.Build();
        Root.Holds(board);
        View = board.Get<View>()!;
        Rules.Listeners.Add(View);
        Rules.StartGame(level, isReplay: false);
        Step();
    }

    public static TestGame Playing(string board) => new(Board.Level(board));

    public Controller Rules { get; } = new();
    public View View { get; }
    public bool IsOver => Rules.IsOver;

    /// <summary>What the slots show, a dot for an empty one.</summary>
    public string Row => Letters(View.MemoryViews);
    public string Returned => Letters(View.TempMemoryViews).TrimEnd('.');

    static string Letters(MemoryView[] slots) => string.Concat(slots.Select(slot => slot.EntityView is { } view ? Board.Letter(view.Entity) : '.'));

    public EntityView? At(int x, int y, Layer layer = Layer.Piece) => View.GetTileView(x, y).EntityViews.GetValueOrDefault(layer);

    /// <summary>One frame.</summary>
    public void Press(int x, int y) => this.Press(View.GetTileView(x, y).Node);

    public void Tap(int x, int y)
    {
        Press(x, y);
        Rest();
    }

    public void Tap(string cells)
    {
        foreach (var cell in cells.Split(' ')) Tap(cell[0] - '0', cell[1] - '0');
    }

    /// <summary>Until nothing moves any more, and the board shows what the rules say.</summary>
    public void Rest()
    {
        for (var frames = 0; frames < 600 && (View.IsAnimation || View.IsSorting || Difference != null); frames++) Step();
        Assert.Null(Difference);
        Assert.Equal((0, 0), (View.AnimationCount, View.SortingCount));
        Assert.Empty(Failures);
    }

    /// <summary>The first thing in which the board is not what the rules say.</summary>
    public string? Difference
    {
        get
        {
            foreach (var tile in Rules.Tiles)
            {
                var pieces = tile.Entities.Values.Where(entity => entity is not SinkerPiece truck || truck.Index == tile.Index);
                var shown = View.GetTileView(tile)!.EntityViews.Values;
                if (!pieces.SequenceEqual(shown.Select(view => view.Entity), ReferenceEqualityComparer.Instance)) return $"{tile} shows something else";
                if (shown.Any(view => !IsInPlace(view))) return $"{tile}: a piece is not in its place";
            }
            return Compare("row", Rules.Memory, View.MemoryViews) ?? Compare("second row", Rules.TempMemory, View.TempMemoryViews) ?? Strays;
        }
    }

    /// <summary>Karts of one colour stand together, but in the order in which they came.</summary>
    static string? Compare(string name, List<Entity> pieces, MemoryView[] slots)
    {
        var shown = slots.TakeWhile(slot => !slot.IsEmpty).Select(slot => slot.EntityView!).ToArray();
        if (!pieces.ToHashSet<object>(ReferenceEqualityComparer.Instance).SetEquals(shown.Select(view => view.Entity))) return $"the {name} shows other pieces";
        if (slots.Count(slot => !slot.IsEmpty) != pieces.Count) return $"the {name} has a gap or a piece too many";
        return shown.All(IsInPlace) ? null : $"in the {name}, a piece is not in its slot";
    }

    static bool IsInPlace(EntityView view) => view.Node.LocalPosition.Length() < 0.01f;

    string? Strays
    {
        get
        {
            var held = View.TileViews.Sum(tile => tile.EntityViews.Count) + Rules.Memory.Count + Rules.TempMemory.Count;
            return View.Node.AllBelow<EntityView>(withInactive: true).Count == held ? null : "a piece is still there that belongs to nobody";
        }
    }
}
