using Pexmora;
using Tessaro.UndoSystem;

namespace Tessaro;

/// <summary>The rules of one phase: takes taps, changes the board and the row, tells its listeners, and knows when the game is over.</summary>
public partial class Controller : IDisposable
{
    /// <summary>Slots of the row without the extra one, and room for returned pieces.</summary>
    public const int AllowedMemoryCount = 7;

    Answer<GameResult> gameCompletionSource = new();
    CancellationTokenSource thisGame = new();

    public List<IControllerEvent> Listeners { get; } = [];
    public virtual Level CurrentLevel { get; protected set; } = null!;
    public Tile[] Tiles { get; protected set; } = [];
    public Mission[] Missions { get; protected set; } = [];
    /// <summary>The row of slots.</summary>
    public List<Entity> Memory { get; protected set; } = [];
    /// <summary>Pieces that were returned from the row.</summary>
    public List<Entity> TempMemory { get; protected set; } = [];
    public List<Tile> ActiveTiles { get; private set; } = [];
    public PathFinder PathFinder { get; protected set; } = null!;
    public IColorDistributor ColorDistributor { get; protected set; } = null!;
    public UndoHandler UndoHandler { get; protected set; } = null!;
    public bool ExtraMemorySlot { get; private set; }

    public int MaxMemoryCount => ExtraMemorySlot ? AllowedMemoryCount + 1 : AllowedMemoryCount;
    public bool CanReturn => TempMemory.Count < AllowedMemoryCount;

    /// <summary>Cancelled when another game starts here or the controller goes: what waits for frames must not touch the next board.</summary>
    internal CancellationToken ThisGame => thisGame.Token;

    public virtual void StartGame(Level level, bool isReplay)
    {
        EndWaits();
        BuildBoard(level);
        if (isReplay)
        {
            UndoHandler.Reset();
            RemoveExtraMemorySlot();
        }
        else
        {
            ColorDistributor = new ClearableColorDistributor();
            UndoHandler = new UndoHandler();
        }
        var isColored = ColorDistributor.DistributeColors(CurrentLevel, Tiles);
        gameCompletionSource = new();
        // Whoever builds levels wants to see that one can't be cleared; a player wants to play.
        if (!isColored && AppProfile.Current.IsEnableCheat)
        {
            ErrorGame();
            return;
        }
        if (!isColored) new RandomColorDistributor().DistributeColors(CurrentLevel, Tiles);
        Tell(listener => listener.OnStartGame(this));
        CalculateActiveTiles();
        TellRemainMemoryCount();
    }

    protected void BuildBoard(Level level)
    {
        CurrentLevel = level;
        Memory = [];
        TempMemory = [];
        Tiles = [.. level.tiles.Select(tile => new Tile(tile))];
        InitializeAfterCreateEntity();
        PathFinder = new PathFinder(Tiles);
    }

    public virtual void InitializeAfterCreateEntity()
    {
        foreach (var tile in Tiles)
            foreach (var entity in tile.Stack) entity.InitializeAfterCreateEntity(this, tile);
    }

    /// <summary>Each waiter goes on inside the call that ends the game.</summary>
    public Task<GameResult> WaitUntilGameEnd() => gameCompletionSource.Task;

    public void ClearGame()
    {
        gameCompletionSource.Set(GameResult.Clear);
        Tell(listener => listener.OnClearGame(Missions));
    }

    public void FailGame()
    {
        gameCompletionSource.Set(GameResult.Fail);
        Tell(listener => listener.OnFailGame(Missions));
    }

    public void ErrorGame() => gameCompletionSource.Set(GameResult.Error);

    public virtual void Dispose()
    {
        EndWaits();
        gameCompletionSource.Set(GameResult.None);
    }

    /// <summary>After a failure: room in the row, by returning pieces or by taking back the last move.</summary>
    public void ContinueGame()
    {
        if (!MoveToTempMemory()) Undo();
        UndoHandler.Reset();
        gameCompletionSource = new();
    }

    /// <summary>Takes back the last move with all that it set off.</summary>
    public void Undo()
    {
        UndoHandler.Undo();
        // What a late key set off is taken back alone, and nothing else tells who is free now.
        CalculateActiveTiles();
    }

    public void ReplayGame()
    {
        StartGame(CurrentLevel, isReplay: true);
        Tell(listener => listener.OnReplayGame(Missions));
    }

    public virtual bool IsCleared =>
        Memory.Count == 0 && TempMemory.Count == 0 && !HasOnBoard<NormalPiece>(_ => true);

    /// <summary>Cleared, failed or left.</summary>
    public bool IsOver => gameCompletionSource.Task.IsCompleted;

    public bool IsFailed => Memory.Count >= MaxMemoryCount;

    protected bool HasOnBoard<T>(Func<T, bool> condition) where T : Entity =>
        Tiles.Any(tile => tile.Stack.Any(entity => entity is T wanted && condition(wanted)));

    /// <summary>The tile that holds this very entity.</summary>
    public Tile? GetTile(Entity entity) => Tiles.FirstOrDefault(tile => tile.Stack.Any(other => ReferenceEquals(other, entity)));
    public Tile GetTile(int x, int y) => Tiles[x + Constants.Width * y];
    public Entity? GetEntityOnTempMemory(Entity entity) => TempMemory.Find(other => ReferenceEquals(other, entity));

    internal void Tell(Action<IControllerEvent> what)
    {
        foreach (var listener in Listeners) what(listener);
    }

    void TellRemainMemoryCount() => Tell(listener => listener.OnRemainMemoryCount(MaxMemoryCount - Memory.Count));

    void EndWaits()
    {
        thisGame.Cancel();
        thisGame = new CancellationTokenSource();
    }

    void EndWhenOver()
    {
        if (IsCleared) ClearGame();
        if (IsFailed) FailGame();
    }
}
