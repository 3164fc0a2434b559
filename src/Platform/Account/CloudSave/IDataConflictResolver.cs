namespace KestromPlatform.Syndril;

/// <summary>Chooses between the saved game of this device and that of the server.</summary>
public interface IDataConflictResolver
{
    bool IsReadyToResolve { get; }

    /// <summary>The stamps are the server's own; they only tell versions apart.</summary>
    Task<ResolveDataConflictResult> Execute(
        string clientLastUpdatedAt, Dictionary<string, DataObjectBase> clientData, string? serverLastUpdatedAt, Dictionary<string, DataObjectBase> serverData);
}
