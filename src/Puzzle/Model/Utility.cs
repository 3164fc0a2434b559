namespace Tessaro;

public static class Utility
{
    /// <summary>The entity wraps the very model.</summary>
    public static Entity GetEntity(EntityModel entityModel) => entityModel.index switch
    {
        EntityIndex.NormalPiece => new NormalPiece(entityModel),
        EntityIndex.SpawnerPiece => new SpawnerPiece(entityModel),
        EntityIndex.GoalPiece => new GoalPiece(entityModel),
        EntityIndex.SinkerPiece => new SinkerPiece(entityModel),
        EntityIndex.LockPanel => new LockPanel(entityModel),
        EntityIndex.VisibleCover => new VisibleCover(entityModel),
        EntityIndex.InvisibleCover => new InvisibleCover(entityModel),
        var unknown => throw new ArgumentOutOfRangeException(nameof(entityModel), unknown, "No entity is of this kind"),
    };

    public static T PickRandom<T>(IReadOnlyList<T> collection) => collection[Dice.Range(0, collection.Count)];

    public static Task ToTask(Tween? tween) => tween?.Task ?? Task.CompletedTask;
}
