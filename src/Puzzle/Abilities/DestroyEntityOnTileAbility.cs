/*
 * Takes one entity off its tile and can put it back, telling the listeners and recalculating the
 * active tiles both ways.
 */
namespace Tessaro;

public sealed class DestroyEntityOnTileAbility(Tile targetTile, Controller controller, Entity destroyEntity) : Ability<Entity>(targetTile, controller)
{
    public override AbilityIndex Index => AbilityIndex.DestroyEntityOnTileAbility;
    public Entity DestroyEntity { get; } = destroyEntity;

    public override void Run()
    {
        UndoParam = DestroyEntity;
        var tile = TargetTile!;
        // Removal goes by layer, so DestroyEntity must be the one that lies on that layer of the
        // tile.
        tile.RemoveLayer(DestroyEntity.Layer);
        if (DestroyEntity.Layer == Layer.Piece)
        {
            // Only a piece splashes, and listeners hear of it as a move to memory; other layers
            // are reported as destroyed.
            Controller.SplashHit(tile, triggeredByPrev: true);
            Controller.Tell(listener => listener.OnMoveToMemory(tile, DestroyEntity));
        }
        else Controller.Tell(listener => listener.OnDestroyEntity(tile, DestroyEntity, isImmediately: false));
        Controller.CalculateActiveTiles();
    }

    public override void Undo(Entity destroyedEntity)
    {
        TargetTile!.AddEntity(destroyedEntity);
        Controller.Tell(listener => listener.OnCreateEntity(TargetTile, destroyedEntity));
        Controller.CalculateActiveTiles();
    }
}
