using Tessaro.UndoSystem;

namespace Tessaro;

/// <summary>A blow that destroys what it hits.</summary>
public sealed class HitCommand(Controller controller, Tile tile, Entity entity, bool triggeredByPrev)
    : Command<Entity>(
        () => Destroy(controller, tile, entity),
        back => Restore(controller, tile, back),
        param: entity,
        triggeredByPrev)
{
    static void Destroy(Controller controller, Tile tile, Entity entity)
    {
        tile.RemoveLayer(entity.Layer);
        controller.Tell(listener => listener.OnDestroyEntity(tile, entity, isImmediately: false));
    }

    static void Restore(Controller controller, Tile tile, Entity entity)
    {
        tile.AddEntity(entity);
        controller.Tell(listener => listener.OnCreateEntity(tile, entity));
        controller.CalculateActiveTiles();
    }
}
