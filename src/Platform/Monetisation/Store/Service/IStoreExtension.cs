namespace KestromPlatform.Store;

/// <summary>What most stores can do beyond selling.</summary>
public interface IStoreExtension
{
    /// <summary>Brings again what the player owns, then tells whether that worked.</summary>
    void RestoreTransactions(Action<bool> finished);
}
