namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// Code 0 is nothing to worry about.
public sealed record SocketError(int code, string? message)
{
    public override string ToString() => $"code: {code}, message: {message}";
}
