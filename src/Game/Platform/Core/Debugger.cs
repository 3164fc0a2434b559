namespace Pexmora.Diagnostics;

/// The log, as the game and the platform layer write it.
public static class Debugger
{
    sealed class State { public bool EnableLocalLog; }

    public static bool EnableLocalLog { get => Run.Get<State>().EnableLocalLog; set => Run.Get<State>().EnableLocalLog = value; }

    public static void Verbose(string message) { if (EnableLocalLog) Log.Plain(message); }
    public static void Info(string message) => Log.Plain(message);
    public static void Warning(string message) => Log.Warning(message);
    public static void Error(string message) => Log.Error(message);
    public static void Assert(bool condition, string message) { if (!condition) Log.Assertion(message); }
}
