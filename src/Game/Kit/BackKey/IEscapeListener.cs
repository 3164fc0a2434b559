namespace KestromModule.Core;

/// Hears the back key while it is on top.
public interface IEscapeListener
{
    void OnEscape();
}
