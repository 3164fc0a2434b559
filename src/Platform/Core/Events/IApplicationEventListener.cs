namespace KestromPlatform.Base;

/// Hears of the window without being part of a scene.
public interface IApplicationEventListener
{
    /// Lower ones are told first.
    int callbackOrder { get; }
    void OnFocusChanged(bool focused);
    /// True when the game goes to the background, false when it comes back.
    void OnPauseChanged(bool paused);
    void OnQuitting();
}
