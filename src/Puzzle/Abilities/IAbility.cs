namespace Tessaro;

/// <summary>What a booster does to the board, once.</summary>
public interface IAbility
{
    AbilityIndex Index { get; }
    void Run();
    void Undo();
    IEnumerable<IAbility> GetCascadedAbility();
}
