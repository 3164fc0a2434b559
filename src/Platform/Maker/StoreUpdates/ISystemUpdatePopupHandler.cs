namespace KestromModule.StoreUpdateBase;

/// <summary>The store's own screen for updates.</summary>
public interface ISystemUpdatePopupHandler
{
    bool IsAvailable { get; }
    Task Show();
}
