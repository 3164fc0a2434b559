namespace Tessaro;

/// <summary>Plays a booster on the board.</summary>
public interface IAbilityView
{
    Task RunAbilityAsync(View view, IAbility ability, Controller controller);
    Task RestoreAbilityAsync(View view, IAbility ability, Controller controller);
}
