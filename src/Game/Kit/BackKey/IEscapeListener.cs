namespace KestromModule.Core;

/// <summary>Hears the back key while it is on top.</summary>
public interface IEscapeListener
{
    void OnEscape();
}
