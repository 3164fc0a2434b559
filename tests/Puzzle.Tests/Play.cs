using Tessaro;

namespace Fennoway.Tests.Puzzle;

/// <summary>A phase played by taps, and what a player would see of it.</summary>
sealed class Play : IDisposable
{
    readonly TestHost host = new();

    public Play(string board, string candidates = "rgb") : this(Board.Level(board, candidates)) { }

    public Play(Level level, int seed = 1)
    {
        Dice.Seed(seed);
        Game.Listeners.Add(Watcher);
        Game.StartGame(level, isReplay: false);
        Watcher.Heard.Clear();
    }

    public Controller Game { get; } = new();
    public Watcher Watcher { get; } = new();

    public string Row => Board.Text(Game.Memory);
    /// <summary>What can be tapped, from the lower left on.</summary>
    public string Free => Board.Text(Game.ActiveTiles.Select(tile => tile.Piece!));
    public string Heard => string.Join(" ", Watcher.Heard);
    public GameResult? Result => Game.WaitUntilGameEnd() is { IsCompleted: true } ended ? ended.GetAwaiter().GetResult() : null;

    public Tile At(int x, int y) => Game.GetTile(x, y);
    public void Tap(int x, int y) => Game.Input(At(x, y).Index);
    public void TapAll(int y, int count) { for (var x = 0; x < count; x++) Tap(x, y); }
    public void Undo() => Game.Undo();
    public void Frame() => host.Step();
    public void Wait(double seconds) => host.Step(seconds);

    /// <summary>Everything on the board and in the row, to compare before and after.</summary>
    public string Snapshot => string.Join("\n",
        Game.Tiles.Where(tile => tile.Entities.Count > 0).Select(Describe).Append($"row {Row}, returned {Board.Text(Game.TempMemory)}, free {Free}"));

    static string Describe(Tile tile) => $"{tile}: " + string.Join(", ", tile.Entities.Values.Select(entity => entity switch
    {
        SpawnerPiece garage => $"garage {garage.Durability} {string.Join(" ", garage.ColorIndices)}",
        SinkerPiece truck => $"truck at {truck.Index}",
        _ => $"{entity.Index} {entity.Color} {entity.Durability}",
    }));

    public void Dispose() => host.Dispose();
}
