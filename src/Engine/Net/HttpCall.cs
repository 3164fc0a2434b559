namespace Fennoway.Engine;

public sealed record HttpCall(string Method, string Url)
{
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();
    public byte[]? Body { get; init; }
    public string? ContentType { get; init; }
    /// Seconds; 0 waits without end.
    public float TimeOut { get; init; }
}
