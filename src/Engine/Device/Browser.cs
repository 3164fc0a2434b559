namespace Fennoway.Engine;

/// <summary>The player's own browser.</summary>
public static class Browser
{
    sealed class State { public Action<string>? Open; }

    /// <summary>A window joins in; without one no page opens.</summary>
    public static void Connect(Action<string> open) => Run.Get<State>().Open = open;

    public static void Open(string url) => Run.Get<State>().Open?.Invoke(url);
}
