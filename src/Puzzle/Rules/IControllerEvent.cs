namespace Tessaro;

/// <summary>What a game tells the one who shows it, as it happens.</summary>
public interface IControllerEvent
{
    void OnStartGame(Controller controller);
    void OnClearGame(Mission[] missions);
    void OnFailGame(Mission[] missions);
    void OnReplayGame(Mission[] missions);
    /// <summary>Three of a colour leave the row; told after the first of them.</summary>
    void OnMatch();
    void OnMoveToMemory(Tile tile, Entity entity);
    void OnMoveToMemoryFromTemp(Entity entity);
    void OnMoveFromMemory(Tile tile, Entity entity);
    void OnMoveToTempMemory(Entity entity);
    void OnCreateMemory(Entity entity);
    /// <summary>Index 0, 1 or 2 among the three.</summary>
    void OnDestroyMemory(Entity entity, int index);
    void OnRunAbility(IAbility ability);
    void OnCreateEntity(Tile tile, Entity entity);
    void OnDestroyEntity(Tile tile, Entity entity, bool isImmediately);
    void OnMoveEntity(Tile fromTile, Tile toTile, Entity entity);
    void OnArrivedSinker(Direction direction, int y);
    /// <summary>Sends an entity out at the bottom and answers its view when it is out.</summary>
    Task<IEntityView?> OnMoveBottom(Tile tile, Entity entity);
    void OnAddActiveTiles(List<Tile> activeTiles);
    void OnAddExtraSlot();
    void OnRemoveExtraSlot();
    void OnRemainMemoryCount(int remainCount);
}
