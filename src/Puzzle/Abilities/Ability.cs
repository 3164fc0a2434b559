/*
 * Gives abilities a shared way back: Run stores what it changed in UndoParam, and the plain Undo
 * hands that to the typed one.
 */
namespace Tessaro;

/// <summary>T is what Run keeps for Undo.</summary>
public abstract class Ability<T>(Tile? targetTile, Controller controller) : IAbility
{
    public abstract AbilityIndex Index { get; }
    public virtual Tile? TargetTile { get; } = targetTile;
    public Controller Controller { get; } = controller;
    /// <summary>
    /// Stays default until set, so for a class type Undo would pass null before that.
    /// </summary>
    public virtual T UndoParam { get; set; } = default!;

    public abstract void Run();
    public void Undo() => Undo(UndoParam);
    public abstract void Undo(T undoParam);
    public virtual IEnumerable<IAbility> GetCascadedAbility() => [];
}
