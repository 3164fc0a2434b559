namespace Fennoway.Game;

/// The social network's part in the game: it wants to know that the game was started. Nobody listens yet.
public static class Facebook
{
    sealed class State { public bool IsInitialized; }

    public static bool IsInitialized => Run.Get<State>().IsInitialized;

    public static void Init(Action onComplete)
    {
        Run.Get<State>().IsInitialized = true;
        onComplete();
    }

    public static void ActivateApp() { }
}
