namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

public sealed record SocketOptions
{
    /// Seconds for the server to answer when a line is opened.
    public float ConnectTimeout { get; init; } = 20;
    /// Asked anew for each line, since a session may have changed.
    public Func<Dictionary<string, string>> Headers { get; init; } = () => [];
}
