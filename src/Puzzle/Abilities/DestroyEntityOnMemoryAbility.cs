/*
 * Carries an entity under an index of its own; the base gets no tile, so readers must use
 * DestroyEntity and not TargetTile.
 */
namespace Tessaro;

/// <summary>Known by its index; it has no effect.</summary>
public sealed class DestroyEntityOnMemoryAbility(Controller controller, Entity destroyEntity) : Ability<Entity>(null, controller)
{
    public override AbilityIndex Index => AbilityIndex.DestroyEntityOnMemoryAbility;
    public Entity DestroyEntity { get; } = destroyEntity;

    public override void Run() { }
    public override void Undo(Entity undoParam) { }
}
