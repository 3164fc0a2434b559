namespace Fennoway.Game;

/// <summary>Whether the game's services have started. Before that nothing of the player can be counted.</summary>
public static class PlayerServices
{
    sealed class State { public bool HaveStarted; }

    public static bool HaveStarted { get => Run.Get<State>().HaveStarted; set => Run.Get<State>().HaveStarted = value; }
}
