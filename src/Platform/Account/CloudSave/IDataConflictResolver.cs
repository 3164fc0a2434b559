namespace KestromPlatform.Syndril;

/// Chooses between the saved game of this device and that of the server.
public interface IDataConflictResolver
{
    bool IsReadyToResolve { get; }

    /// The stamps are the server's own; they only tell versions apart.
    Task<ResolveDataConflictResult> Execute(
        string clientLastUpdatedAt, Dictionary<string, DataObjectBase> clientData, string? serverLastUpdatedAt, Dictionary<string, DataObjectBase> serverData);
}
