using Tessaro.UndoSystem;

namespace Tessaro;

// Pieces in the row and beside it are looked for as the very object: those of one colour are equal.
public partial class Controller
{
    const int MatchCount = 3;

    /// <summary>Behind the last of its colour, else at the end.</summary>
    public void AddMemory(Entity entity)
    {
        var last = Memory.FindLastIndex(other => other.Color == entity.Color);
        Memory.Insert(last < 0 ? Memory.Count : last + 1, entity);
    }

    public void MoveToMemory(Tile tile)
    {
        UndoHandler.Do(new Command<Entity>(Take, PutBack, tile.Piece!, triggeredByPrev: true));

        void Take()
        {
            var piece = tile.Piece!;
            AddMemory(piece);
            tile.RemoveLayer(Layer.Piece);
            Tell(listener => listener.OnMoveToMemory(tile, piece));
        }

        void PutBack(Entity piece)
        {
            tile.AddEntity(piece);
            Memory = Without(Memory, piece);
            Tell(listener => listener.OnMoveFromMemory(tile, piece));
            CalculateActiveTiles();
            TellRemainMemoryCount();
        }
    }

    /// <summary>Takes three normal pieces of the piece's colour out of the row, when it has them.</summary>
    public bool TryRemoveFromMemory(Entity piece)
    {
        var targets = Memory.Where(entity => entity is NormalPiece && entity.Color == piece.Color).Take(MatchCount).ToArray();
        if (targets.Length < MatchCount) return false;
        foreach (var target in targets)
            UndoHandler.Do(new Command<Entity>(() => Memory = Without(Memory, target), Restore, target, triggeredByPrev: true));
        AfterMatch(targets);
        return true;

        void Restore(Entity entity)
        {
            Memory.Add(entity);
            Tell(listener => listener.OnCreateMemory(entity));
        }
    }

    /// <summary>What a match leaves to later frames.</summary>
    protected virtual void AfterMatch(Entity[] targets)
    {
        TellMatchAsync(targets).Forget();
        ForgetMovesAsync().Forget();
    }

    /// <summary>The view learns of a match when all three pieces have come to rest in the row.</summary>
    async Task TellMatchAsync(Entity[] targets)
    {
        await Frame.Until(() => !targets.Any(target => target.IsMoving), ThisGame);
        for (var i = 0; i < targets.Length; i++)
        {
            Tell(listener => listener.OnDestroyMemory(targets[i], i));
            if (i == 0) Tell(listener => listener.OnMatch());
        }
    }

    async Task ForgetMovesAsync()
    {
        await Frame.Next(ThisGame);
        UndoHandler.Reset();
    }

    /// <summary>As many as find room beside the row, three at most.</summary>
    public int CountToReturn => Math.Min(3, AllowedMemoryCount - TempMemory.Count);

    /// <summary>Returns pieces from the end of the row.</summary>
    public bool MoveToTempMemory()
    {
        var moved = Memory.TakeLast(CountToReturn).ToArray();
        if (moved.Length == 0) return false;
        foreach (var piece in moved)
            UndoHandler.Do(new Command<Entity>(() => ToTemp(piece), FromTemp, piece, triggeredByPrev: piece != moved[0]));
        CalculateActiveTiles();
        UndoHandler.Reset();
        TellRemainMemoryCount();
        return true;
    }

    /// <summary>Brings a returned piece back into the row, as a move of its own.</summary>
    public void MoveToMemoryFromTemp(Entity entity)
    {
        UndoHandler.Do(new Command<Entity>(BringBack, ToTemp, entity, triggeredByPrev: false));

        void BringBack()
        {
            FromTemp(entity);
            TryRemoveFromMemory(entity);
            TellRemainMemoryCount();
        }
    }

    void ToTemp(Entity entity)
    {
        TempMemory.Add(entity);
        Memory = Without(Memory, entity);
        Tell(listener => listener.OnMoveToTempMemory(entity));
    }

    void FromTemp(Entity entity)
    {
        AddMemory(entity);
        TempMemory = Without(TempMemory, entity);
        Tell(listener => listener.OnMoveToMemoryFromTemp(entity));
    }

    /// <summary>Pieces still to be collected, those that spawners will bring included.</summary>
    public int GetRemainMove() =>
        Tiles.SelectMany(tile => tile.Stack).Sum(entity => entity is NormalPiece ? 1 : entity is SpawnerPiece ? entity.Durability : 0)
        + Memory.Count + TempMemory.Count;

    static List<Entity> Without(List<Entity> row, Entity entity) => row.FindAll(other => !ReferenceEquals(other, entity));
}
