namespace Tessaro;

/// Not there yet.
public sealed class MagnetAbilityView : Component, IAbilityView
{
    public static MagnetAbilityView Build() => new Node("Magnet").Add<MagnetAbilityView>();

    public Task RunAbilityAsync(View view, IAbility ability, Controller controller) => Task.CompletedTask;
    public Task RestoreAbilityAsync(View view, IAbility ability, Controller controller) => Task.CompletedTask;
}
