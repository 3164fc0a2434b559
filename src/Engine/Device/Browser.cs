namespace Fennoway.Engine;

/// The player's own browser.
public static class Browser
{
    sealed class State { public Action<string>? Open; }

    /// A window joins in; without one no page opens.
    public static void Connect(Action<string> open) => Run.Get<State>().Open = open;

    public static void Open(string url) => Run.Get<State>().Open?.Invoke(url);
}
