namespace Fennoway.Engine;

public static class Http
{
    /// <summary>Follows no redirect, so that a key in a header never travels elsewhere.</summary>
    public static HttpTransfer Send(HttpCall call) =>
        new(call with { Headers = new Dictionary<string, string>(call.Headers) });
}
