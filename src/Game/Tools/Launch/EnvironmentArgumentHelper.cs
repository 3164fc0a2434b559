using KestromModule.CheatPad;

/// <summary>What the program was started with, `key=value` each, and who does something about it.</summary>
public static class EnvironmentArgumentHelper
{
    sealed class State
    {
        public readonly Dictionary<string, string> Arguments = [];
        public readonly List<IEnvironmentArgumentHandler> Handlers = [];
    }

    static State My => Run.Get<State>();

    public static bool HasValidHandler => My.Handlers.Exists(handler => handler.IsValidArgument(My.Arguments));

    public static void StartApplication() => ParseArguments(Environment.GetCommandLineArgs());

    /// <summary>Other arguments for a test in the editor.</summary>
    public static void SetEditorDebugArgument(IEnumerable<string> arguments)
    {
        if (Define.IsEditorBuild) ParseArguments(arguments);
    }

    /// <summary>Keys count without their case. A later one of the same name wins.</summary>
    public static void ParseArguments(IEnumerable<string> arguments)
    {
        foreach (var argument in arguments)
        {
            var parts = argument.Split('=');
            My.Arguments[parts[0].ToLowerInvariant()] = parts.Length > 1 ? parts[1] : "";
        }
    }

    public static void AddHandler(IEnvironmentArgumentHandler handler) => My.Handlers.Add(handler);

    /// <summary>All that find what they need.</summary>
    public static void ActivateHandler()
    {
        foreach (var handler in My.Handlers.Where(handler => handler.IsValidArgument(My.Arguments)).ToArray()) handler.Activate(My.Arguments);
    }
}
