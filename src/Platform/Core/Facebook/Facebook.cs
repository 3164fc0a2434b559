namespace Fennoway.Game;

/// <summary>The social network's part in the game: it wants to know that the game was started, and what it may do with that. Nobody listens
/// yet.</summary>
public static partial class Facebook
{
    sealed partial class State
    {
        public bool IsInitialized;
        public string DataProcessingOptions = "";
    }

    public static bool IsInitialized => Run.Get<State>().IsInitialized;
    /// <summary>As they were set last, for a test to read.</summary>
    public static string DataProcessingOptions => Run.Get<State>().DataProcessingOptions;

    public static void Init(Action onComplete)
    {
        Run.Get<State>().IsInitialized = true;
        onComplete();
    }

    public static void ActivateApp() { }
    public static void LogAppEvent(string eventName) { }

    /// <summary>Without country and state the network finds out where the player is.</summary>
    public static void SetDataProcessingOptions(IEnumerable<string> options, int country = 0, int state = 0) =>
        Run.Get<State>().DataProcessingOptions = $"{string.Join(',', options)} {country} {state}";
}
