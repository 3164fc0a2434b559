namespace Fennoway.Game;

/// Starts the game's services, one after another.
public static class Director
{
    sealed class State { public bool IsInitialized; }

    public static bool IsDirectorInitialized { get => Run.Get<State>().IsInitialized; set => Run.Get<State>().IsInitialized = value; }
    public static bool IsNetworkOK => Device.Info.Reach != Reach.None;
}
