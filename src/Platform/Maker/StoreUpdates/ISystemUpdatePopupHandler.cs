namespace KestromModule.StoreUpdateBase;

/// The store's own screen for updates.
public interface ISystemUpdatePopupHandler
{
    bool IsAvailable { get; }
    Task Show();
}
