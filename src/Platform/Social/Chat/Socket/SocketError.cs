namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// <summary>Code 0 is nothing to worry about.</summary>
public sealed record SocketError(int code, string? message)
{
    public override string ToString() => $"code: {code}, message: {message}";
}
