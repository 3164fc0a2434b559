using Tessaro;

namespace Fennoway.Tests.Puzzle;

/// A phase played by taps, and what a player would see of it.
sealed class Play : IDisposable
{
    readonly Host host = new(new HostOptions { Stepped = true });

    public Play(string board, string candidates = "rgb", bool watched = true)
    {
        if (watched) Game.Listeners.Add(Watcher);
        Game.StartGame(Board.Level(board, candidates), isReplay: false);
        Watcher.Heard.Clear();
    }

    public Controller Game { get; } = new();
    public Watcher Watcher { get; } = new();

    public string Row => Board.Text(Game.Memory);
    public string Returned => Board.Text(Game.TempMemory);
    /// What can be tapped, from the lower left on.
    public string Free => Board.Text(Game.ActiveTiles.Select(tile => tile.Piece!));
    public string Heard => string.Join(" ", Watcher.Heard);
    public GameResult? Result => Game.WaitUntilGameEnd() is { IsCompleted: true } ended ? ended.GetAwaiter().GetResult() : null;

    public Tile At(int x, int y) => Game.GetTile(x, y);
    public void Tap(int x, int y) => Game.Input(At(x, y).Index);
    public void Undo() => Game.UndoHandler.Undo();
    public void Frames(int count = 1) { while (count-- > 0) host.Step(); }
    public void Seconds(double seconds) => host.Step(seconds);

    /// The board and the row as they are, to compare before and after.
    public string Snapshot => string.Join("\n", Game.Tiles.Where(tile => tile.Entities.Count > 0).Select(Describe).Append("row " + Row).Append("free " + Free));

    static string Describe(Tile tile) => $"{tile}: " + string.Join(", ", tile.Entities.Values.Select(entity => entity switch
    {
        SpawnerPiece spawner => $"garage {spawner.Durability} {string.Concat(spawner.ColorIndices)}",
        SinkerPiece truck => $"truck at {truck.Index}",
        _ => $"{entity.Index} {entity.Color}",
    }));

    public void Dispose() => host.Dispose();
}
