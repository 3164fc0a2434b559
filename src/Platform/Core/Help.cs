namespace KestromPlatform.Core;

/// The way to the support desk, once one has connected itself.
public static class Help
{
    sealed class State { public Action? ShowHelp; }

    public static Action? OnShowHelp { get => Run.Get<State>().ShowHelp; set => Run.Get<State>().ShowHelp = value; }

    public static void ShowHelp() => OnShowHelp?.Invoke();
}
