namespace Fennoway.Engine;

/// <summary>The program as its window treats it: minimised, restored, in front or not, closed.</summary>
public static class App
{
    internal sealed class State
    {
        public bool IsPaused, WasSilent, HasFocus = true, IsOver, WantsToQuit;
        public Action<bool>? Paused, Focused;
        public Func<bool>? MayQuit;
        public Action? Quitting;
        public string? Failure;
    }

    static State My => Run.Get<State>();

    /// <summary>While it is minimised, no frame runs.</summary>
    public static bool IsPaused => My.IsPaused;

    public static event Action<bool> Paused { add => My.Paused += value; remove => My.Paused -= value; }
    public static event Action<bool> Focused { add => My.Focused += value; remove => My.Focused -= value; }
    /// <summary>Asked once before the program ends; one no keeps it open.</summary>
    public static event Func<bool> MayQuit { add => My.MayQuit += value; remove => My.MayQuit -= value; }
    public static event Action Quitting { add => My.Quitting += value; remove => My.Quitting -= value; }

    /// <summary>Ends the program after this frame, if nobody objects.</summary>
    public static void Quit() => My.WantsToQuit = true;

    /// <summary>Ends the program after this frame, because it cannot go on. Nobody is asked.</summary>
    public static void Fail(string why) => (My.Failure, My.WantsToQuit) = (why, true);
    /// <summary>None when it ended well.</summary>
    public static string? Failure => My.Failure;

    internal static void Pause(bool paused)
    {
        if (My.IsPaused == paused) return;
        My.IsPaused = paused;
        if (paused) My.WasSilent = Speaker.IsPaused;
        Speaker.IsPaused = paused || My.WasSilent;
        foreach (var c in Running()) FrameLoop.Guard(c.WhenPaused, paused);
        FrameLoop.Guard(My.Paused, paused);
        if (paused) SettingsStore.Save();
    }

    internal static void Focus(bool focused)
    {
        if (My.HasFocus == focused) return;
        My.HasFocus = focused;
        FrameLoop.Guard(My.Focused, focused);
    }

    /// <summary>Asks, and tells the game when nobody objects.</summary>
    internal static bool TryQuit()
    {
        My.WantsToQuit = false;
        if (My.IsOver) return true;
        if (My.Failure == null && !IsAllowed()) return false;
        My.IsOver = true;
        FrameLoop.Guard(My.Quitting);
        foreach (var c in Running()) FrameLoop.Guard(c.WhenQuitting);
        SettingsStore.Save();
        return true;
    }

    /// <summary>Everyone is asked, also after the first no.</summary>
    static bool IsAllowed()
    {
        var allowed = true;
        foreach (var ask in Delegate.EnumerateInvocationList(My.MayQuit))
            FrameLoop.Guard(() => allowed &= ask());
        return allowed;
    }

    static IEnumerable<Component> Running() => Scene.All<Component>().Where(c => c.IsRunning);
}
