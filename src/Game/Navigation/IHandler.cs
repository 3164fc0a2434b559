namespace KestromModule.Ombrel;

/// <summary>Whatever comes and goes on the screen: a page, a popup, an overlay.</summary>
public interface IHandler
{
    /// <summary>Param is what the caller gave along, unchanged.</summary>
    void OnWillEnter(object? param);
    void OnDidEnter(object? param);
    void OnWillLeave();
    void OnDidLeave();
}
