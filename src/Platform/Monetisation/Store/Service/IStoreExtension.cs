namespace KestromPlatform.Store;

/// What most stores can do beyond selling.
public interface IStoreExtension
{
    /// Brings again what the player owns, then tells whether that worked.
    void RestoreTransactions(Action<bool> finished);
}
