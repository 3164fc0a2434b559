namespace Tessaro;

/// <summary>A truck: one piece on several tiles in a line. After every touch it drives on as far as its way is free, and out at the edge.</summary>
public sealed class SinkerPiece : Entity
{
    /// <summary>What the level stores of it; the index is -1 while the truck stands where its model lies.</summary>
    public sealed record Parameter(int index, int length);

    public SinkerPiece(EntityModel model) : base(model)
    {
        if (string.IsNullOrEmpty(model.commonStringParam)) return;
        if (Json.Read<Parameter>(model.commonStringParam) is { } stored) (Index, Length) = (stored.index, stored.length);
    }

    /// <summary>The tile of its root, from which it reaches on in its direction.</summary>
    public new int Index { get; set; }
    public int Length { get; set; }

    public override SinkerPiece Clone() => new(Model.Clone());

    public override void InitializeAfterCreateEntity(Controller controller, Tile tile)
    {
        if (Index == -1) Index = tile.Index;
        if (Index != tile.Index) return;
        var covered = TilesInRect(controller, tile);
        if (covered.Contains(null)) RemoveFrom(tile);
        else AddTo(covered.Skip(1));
    }

    /// <summary>The tiles it would cover with its root there; none where the board ends.</summary>
    public IEnumerable<Tile?> TilesInRect(Controller controller, Tile tile)
    {
        for (var i = 0; i < Length && HasDirection; i++) yield return GetNextTile(controller, tile, i);
    }

    /// <summary>The same over stored tiles, as far as the board reaches.</summary>
    public IEnumerable<TileModel> TilesInRect(TileModel[] tiles, TileModel tile, bool excludeRoot)
    {
        var (right, up) = Step;
        for (var i = excludeRoot ? 1 : 0; i < Length && HasDirection; i++)
        {
            var (x, y) = (tile.X + right * i, tile.Y + up * i);
            var place = x + Constants.Width * y;
            if (x is < 0 or >= Constants.Width || y < 0 || place >= tiles.Length) yield break;
            yield return tiles[place];
        }
    }

    public override void OnAfterTouch(Controller controller, Tile tile)
    {
        if (Index != tile.Index) return;
        var distance = GetDistanceToPassThroughable(controller, tile);
        if (distance == 0) return;
        var destTile = GetNextTile(controller, tile, distance)!;
        controller.UndoHandler.Do(new SinkerCommand(controller, this, tile, destTile, distance));
    }

    /// <summary>How many tiles lie free before its far end.</summary>
    public int GetDistanceToPassThroughable(Controller controller, Tile tile)
    {
        var distance = 0;
        while (GetNextTile(controller, tile, Length + distance) is { CanPassThrough: true }) distance++;
        return distance;
    }

    public Tile? GetNextTile(Controller controller, Tile tile, int length) => (Direction)Model.commonIntParam switch
    {
        Direction.UP => TileUtility.GetUp(tile, controller.Tiles, length),
        Direction.RIGHT => TileUtility.GetRight(tile, controller.Tiles, length),
        Direction.DOWN => TileUtility.GetDown(tile, controller.Tiles, length),
        Direction.LEFT => TileUtility.GetLeft(tile, controller.Tiles, length),
        _ => null,
    };

    public void MoveEntity(Controller controller, Tile tile, Tile destTile, int distance)
    {
        var before = TilesInRect(controller, tile).ToArray();
        RemoveFrom(before);
        AddTo(before.Select(old => GetNextTile(controller, old!, distance)).ToArray());
        Index = destTile.Index;
    }

    /// <summary>Whether a far end there lies on the board's last line.</summary>
    public bool CheckEnd(Controller controller, Tile tile) => (Direction)Model.commonIntParam switch
    {
        Direction.UP => tile.Y == TileUtility.GetTopY(controller.Tiles),
        Direction.RIGHT => tile.X == TileUtility.GetMaxX(controller.Tiles),
        Direction.DOWN => tile.Y == TileUtility.GetBottomY(controller.Tiles),
        Direction.LEFT => tile.X == TileUtility.GetMinX(controller.Tiles),
        _ => false,
    };

    public void Do(Controller controller, Tile tile, Tile destTile, int distance)
    {
        MoveEntity(controller, tile, destTile, distance);
        controller.Tell(listener => listener.OnMoveEntity(tile, destTile, this));
        controller.CalculateActiveTiles();
        Listener?.OnMove(tile, destTile).Forget();
        if (CheckEnd(controller, GetNextTile(controller, destTile, Length - 1)!)) LeaveBoard(controller, tile, destTile);
        // The tiles it freed may set off spawners, other trucks and keys.
        controller.OnAfterTouch();
        controller.CalculateActiveTiles();
    }

    void LeaveBoard(Controller controller, Tile tile, Tile destTile)
    {
        RemoveFrom(TilesInRect(controller, destTile));
        controller.Tell(listener => listener.OnDestroyEntity(destTile, this, isImmediately: false));
        controller.Tell(listener => listener.OnArrivedSinker((Direction)Model.commonIntParam, tile.Y));
        controller.CalculateActiveTiles();
    }

    public void Undo(Controller controller, Tile tile, Tile destTile)
    {
        RemoveFrom(TilesInRect(controller, destTile));
        AddTo(TilesInRect(controller, tile));
        Index = tile.Index;
        controller.Tell(listener => listener.OnMoveEntity(destTile, tile, this));
        controller.CalculateActiveTiles();
        // Its view went with it when it left the board.
        if (Listener is { } view) view.OnUpdate().Forget();
        else controller.Tell(listener => listener.OnCreateEntity(tile, this));
    }

    public int GetCurrentDirection() => DirectionKeys.Pressed;

    public override bool OnAnyKeyDown(Controller controller)
    {
        var direction = GetCurrentDirection();
        if (direction < 0 || direction == Model.commonIntParam) return false;
        Model.commonIntParam = direction;
        return true;
    }

    public override bool OnAnyKeyDown(Controller controller, Tile tile)
    {
        if (Model.durability != -1 && Model.durability != tile.Index) return false;
        var before = TilesInRect(controller, tile).Skip(1).ToArray();
        var direction = Model.commonIntParam;
        if (!OnAnyKeyDown(controller)) return false;
        if (TilesInRect(controller, tile).Contains(null))
        {
            // It would reach beyond the board.
            Model.commonIntParam = direction;
            return false;
        }
        RemoveFrom(before);
        InitializeAfterCreateEntity(controller, tile);
        return true;
    }

    bool HasDirection => Model.commonIntParam is >= 0 and <= 3;

    (int Right, int Up) Step => (Direction)Model.commonIntParam switch
    {
        Direction.UP => (0, 1),
        Direction.RIGHT => (1, 0),
        Direction.DOWN => (0, -1),
        _ => (-1, 0),
    };

    void AddTo(IEnumerable<Tile?> tiles)
    {
        foreach (var tile in tiles) tile?.AddEntity(this);
    }

    /// <summary>Only itself: a tile that was taken when the truck was placed keeps its own piece.</summary>
    void RemoveFrom(params IEnumerable<Tile?> tiles)
    {
        foreach (var tile in tiles)
            if (ReferenceEquals(tile?.Piece, this)) tile!.RemoveLayer(Layer);
    }
}
