namespace KestromPlatform.Base;

/// <summary>Hears of the window without being part of a scene.</summary>
public interface IApplicationEventListener
{
    /// <summary>Lower ones are told first.</summary>
    int callbackOrder { get; }
    void OnFocusChanged(bool focused);
    /// <summary>True when the game goes to the background, false when it comes back.</summary>
    void OnPauseChanged(bool paused);
    void OnQuitting();
}
