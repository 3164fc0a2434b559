namespace Tessaro;

/// Plays a booster on the board.
public interface IAbilityView
{
    Task RunAbilityAsync(View view, IAbility ability, Controller controller);
    Task RestoreAbilityAsync(View view, IAbility ability, Controller controller);
}
