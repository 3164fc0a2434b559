namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

public sealed record SocketOptions
{
    /// <summary>Seconds for the server to answer when a line is opened.</summary>
    public float ConnectTimeout { get; init; } = 20;
    /// <summary>Asked anew for each line, since a session may have changed.</summary>
    public Func<Dictionary<string, string>> Headers { get; init; } = () => [];
}
