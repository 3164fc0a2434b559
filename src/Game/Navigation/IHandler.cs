namespace KestromModule.Ombrel;

/// Whatever comes and goes on the screen: a page, a popup, an overlay.
public interface IHandler
{
    /// Param is what the caller gave along, unchanged.
    void OnWillEnter(object? param);
    void OnDidEnter(object? param);
    void OnWillLeave();
    void OnDidLeave();
}
