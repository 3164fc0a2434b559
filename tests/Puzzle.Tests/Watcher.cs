using Tessaro;

namespace Fennoway.Tests.Puzzle;

/// <summary>Writes down what a game tells. Keys take as long to leave as the test wants.</summary>
sealed class Watcher : IControllerEvent
{
    public List<string> Heard { get; } = [];
    public Task KeyLeaves { get; set; } = Task.CompletedTask;

    public void OnStartGame(Controller controller) => Heard.Add("start");
    public void OnClearGame(Mission[] missions) => Heard.Add("clear");
    public void OnFailGame(Mission[] missions) => Heard.Add("fail");
    public void OnReplayGame(Mission[] missions) => Heard.Add("replay");
    public void OnMatch() => Heard.Add("match");
    public void OnMoveToMemory(Tile tile, Entity entity) => Heard.Add($"take-{Board.Letter(entity)}");
    public void OnMoveToMemoryFromTemp(Entity entity) => Heard.Add($"bring-{Board.Letter(entity)}");
    public void OnMoveFromMemory(Tile tile, Entity entity) => Heard.Add($"untake-{Board.Letter(entity)}");
    public void OnMoveToTempMemory(Entity entity) => Heard.Add($"return-{Board.Letter(entity)}");
    public void OnCreateMemory(Entity entity) => Heard.Add($"unmatch-{Board.Letter(entity)}");
    public void OnDestroyMemory(Entity entity, int index) => Heard.Add($"gone-{Board.Letter(entity)}{index}");
    public void OnRunAbility(IAbility ability) => Heard.Add($"{ability.Index}");
    public void OnCreateEntity(Tile tile, Entity entity) => Heard.Add($"create-{entity.Model.index}");
    public void OnDestroyEntity(Tile tile, Entity entity, bool isImmediately) =>
        Heard.Add($"destroy-{entity.Model.index}{(isImmediately ? "!" : "")}");
    public void OnMoveEntity(Tile fromTile, Tile toTile, Entity entity) => Heard.Add($"move-{fromTile.Index}-{toTile.Index}");
    public void OnArrivedSinker(Direction direction, int y) => Heard.Add($"out-{direction}-{y}");
    public async Task<IEntityView?> OnMoveBottom(Tile tile, Entity entity) { await KeyLeaves; return null; }
    public void OnAddActiveTiles(List<Tile> activeTiles) { }
    public void OnAddExtraSlot() => Heard.Add("slot");
    public void OnRemoveExtraSlot() => Heard.Add("no-slot");
    public void OnRemainMemoryCount(int remainCount) => Heard.Add($"{remainCount}");
}
