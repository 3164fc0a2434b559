namespace Tessaro;

/// What a booster does to the board, once.
public interface IAbility
{
    AbilityIndex Index { get; }
    void Run();
    void Undo();
    IEnumerable<IAbility> GetCascadedAbility();
}
