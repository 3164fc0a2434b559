namespace Fennoway.Engine;

public sealed record HttpCall(string Method, string Url)
{
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();
    public byte[]? Body { get; init; }
    public string? ContentType { get; init; }
    /// Seconds; 0 waits without end.
    public float TimeOut { get; init; }
}

/// A request on its way. It never completes within the frame that began it.
public sealed class HttpTransfer
{
    /// 0 while no answer came.
    public int Status { get; internal set; }
    public byte[] Body { get; internal set; } = [];
    public IReadOnlyDictionary<string, string> Headers { get; internal set; } = new Dictionary<string, string>();
    /// None when an answer came, whatever its status.
    public string? Failure { get; internal set; }
    public long Received { get; internal set; }
    /// 0 to 1; moves with every piece received, also without a known length.
    public float Progress { get; internal set; }
    public bool IsDone { get; internal set; }
    public Task<HttpTransfer> Done { get; internal set; } = null!;
    public void Abort() => throw new NotImplementedException();
}

public static class Http
{
    /// Follows no redirect, so that a key in a header never travels elsewhere.
    public static HttpTransfer Send(HttpCall call) => throw new NotImplementedException();
}
