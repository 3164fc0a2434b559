using Tessaro.UndoSystem;

namespace Tessaro;

public sealed class SpawnCommand(Controller controller, Tile tile, SpawnerPiece spawner, Entity spawned)
    : Command<Entity>(
        () => Spawn(controller, tile, spawner, spawned),
        back => TakeBack(controller, tile, spawner, back),
        param: spawned,
        triggeredByPrev: true)
{
    static void Spawn(Controller controller, Tile tile, SpawnerPiece spawner, Entity spawned)
    {
        tile.AddEntity(spawned);
        controller.Tell(listener => listener.OnCreateEntity(tile, spawned));
        // Whoever showed the new piece has just become its listener.
        if (spawned.Listener is { } view) view.OnMake(((ISpawnerView)spawner.Listener!).SpawnRoot.Position).Forget();
        spawner.Durability--;
        spawner.Listener?.OnUpdate().Forget();
    }

    static void TakeBack(Controller controller, Tile tile, SpawnerPiece spawner, Entity spawned)
    {
        spawner.PutColorBack(spawned.Color);
        tile.RemoveLayer(spawned.Layer);
        controller.Tell(listener => listener.OnDestroyEntity(tile, spawned, isImmediately: true));
        spawner.Durability++;
        spawner.Listener?.OnUpdate().Forget();
    }
}
