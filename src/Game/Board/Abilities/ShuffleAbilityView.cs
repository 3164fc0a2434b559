namespace Tessaro;

/// Not there yet.
public sealed class ShuffleAbilityView : Component, IAbilityView
{
    public static ShuffleAbilityView Build() => new Node("Shuffle").Add<ShuffleAbilityView>();

    public Task RunAbilityAsync(View view, IAbility ability, Controller controller) => Task.CompletedTask;
    public Task RestoreAbilityAsync(View view, IAbility ability, Controller controller) => Task.CompletedTask;
}
