using Tessaro.UndoSystem;

namespace Tessaro;

public partial class Controller
{
    /// <summary>A tap on a tile.</summary>
    public virtual void Input(int tileIndex)
    {
        if (IsFailed || !CanTouch(Tiles[tileIndex])) return;
        Touch(Tiles[tileIndex]);
        EndWhenOver();
    }

    /// <summary>A tap on a returned piece.</summary>
    public virtual void InputTempMemory(Entity entity)
    {
        if (IsFailed) return;
        MoveToMemoryFromTemp(entity);
        EndWhenOver();
    }

    public void InputAbility(IAbility? ability)
    {
        if (ability is null) return;
        ability.Run();
        Tell(listener => listener.OnRunAbility(ability));
        EndWhenOver();
    }

    /// <summary>One move. The blows land before the piece leaves, and the match is decided before spawners, sinkers and locks answer.</summary>
    protected void Touch(Tile tile)
    {
        var piece = tile.Piece!;
        UndoHandler.Do(new Command(null, null, triggeredByPrev: false));
        SplashHit(tile, triggeredByPrev: true);
        MoveToMemory(tile);
        TryRemoveFromMemory(piece);
        OnAfterTouch();
        CalculateActiveTiles();
        TellRemainMemoryCount();
    }

    /// <summary>A blow on each neighbour.</summary>
    public void SplashHit(Tile targetTile, bool triggeredByPrev)
    {
        foreach (var neighbour in TileUtility.GetAdjacentTiles(targetTile, Tiles)) Hit(neighbour, triggeredByPrev);
    }

    public void Hit(Tile tile, bool triggeredByPrev)
    {
        foreach (var entity in tile.Stack)
        {
            if (!entity.CanBeHit) continue;
            var (result, prevent) = entity.Hit();
            if (result == HitResult.Destroyed) UndoHandler.Do(new HitCommand(this, tile, entity, triggeredByPrev));
            if (prevent) return;
        }
    }

    /// <summary>Three rounds over the board. What moves in one may start others inside it.</summary>
    public void OnAfterTouch()
    {
        AfterTouch<SpawnerPiece>();
        AfterTouch<SinkerPiece>();
        AfterTouch<LockPanel>();
    }

    void AfterTouch<T>() where T : Entity
    {
        foreach (var tile in Tiles)
            foreach (var entity in tile.Stack)
                if (entity is T) entity.OnAfterTouch(this, tile);
    }

    public bool CanTouch(Tile tile) => IsFree(tile) && PathFinder.HasPathToBottom(tile);

    public void CalculateActiveTiles()
    {
        var hasPath = PathFinder.FindAllWithPath();
        ActiveTiles = [.. Tiles.Where(tile => hasPath[tile.Index] && IsFree(tile))];
        Tell(listener => listener.OnAddActiveTiles(ActiveTiles));
    }

    /// <summary>Holds a piece for the row, with nothing above that keeps the finger off.</summary>
    static bool IsFree(Tile tile) =>
        tile.Piece is { CanAddMemory: true } && !tile.Stack.Any(entity => entity.Layer > Layer.Piece && entity.PreventTouch);

    public void AddExtraMemorySlot()
    {
        ExtraMemorySlot = true;
        Tell(listener => listener.OnAddExtraSlot());
    }

    public void RemoveExtraMemorySlot()
    {
        ExtraMemorySlot = false;
        Tell(listener => listener.OnRemoveExtraSlot());
    }
}
