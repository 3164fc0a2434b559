namespace KestromPlatform.Base;

/// <summary>Hears what the window does and hands it to the listeners of `ApplicationEventHelper`, in their order.</summary>
public sealed class ApplicationEventListener : Component
{
    protected override void WhenCreated()
    {
        Debugger.Verbose($"ApplicationEventListener: created {Node.Name}");
        App.Focused += TellFocus;
    }

    protected override void WhenPaused(bool paused) => Tell("pause", listener => listener.OnPauseChanged(paused));
    protected override void WhenQuitting() => Tell("quit", listener => listener.OnQuitting());
    protected override void WhenDestroyed() => App.Focused -= TellFocus;

    protected override void LateInFrame()
    {
        foreach (var listener in ApplicationEventHelper.guiListeners) listener.OnGuiPass();
    }

    void TellFocus(bool focused) => Tell("focus", listener => listener.OnFocusChanged(focused));

    /// <summary>Who comes or goes meanwhile does so from the next event on. One that fails ends the round.</summary>
    static void Tell(string what, Action<IApplicationEventListener> tell)
    {
        Debugger.Verbose($"ApplicationEventListener: {what} START");
        foreach (var listener in ApplicationEventHelper.listeners.OrderBy(l => l.callbackOrder).ToArray())
        {
            Debugger.Verbose($"ApplicationEventListener: {what} {listener.GetType().FullName}");
            tell(listener);
        }
        Debugger.Verbose($"ApplicationEventListener: {what} END");
    }
}
