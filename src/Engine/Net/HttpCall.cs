using System.Text;

namespace Fennoway.Engine;

public sealed record HttpCall(string Method, string Url)
{
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();
    public byte[]? Body { get; init; }
    public string? ContentType { get; init; }
    /// Seconds; 0 waits without end.
    public float TimeOut { get; init; }

    /// A POST of fields, as a form on a page sends them.
    public static HttpCall Form(string url, IEnumerable<KeyValuePair<string, string>> fields) => new("POST", url)
    {
        ContentType = "application/x-www-form-urlencoded",
        Body = Encoding.ASCII.GetBytes(string.Join('&', fields.Select(f => $"{Uri.EscapeDataString(f.Key)}={Uri.EscapeDataString(f.Value)}"))),
    };
}
