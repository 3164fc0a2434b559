namespace Fennoway.Engine;

readonly record struct HttpAnswer(int Status, IReadOnlyDictionary<string, string> Headers, byte[] Body, string? Failure = null);

/// <summary>One request and its answer, away from the main thread.</summary>
static class HttpExchange
{
    static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        UseCookies = false,
        Proxy = new OutsideProxy(),
        // A server that moves to another address is found again.
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    }) { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>No server of the game sends more, and a broken one must not fill the memory.</summary>
    const int MostBytes = 64 << 20;

    /// <summary>Tells the size of every piece received, and of the whole or 0.</summary>
    public static async Task<HttpAnswer> Run(HttpCall call, Action<int, long> received, CancellationToken abort)
    {
        try
        {
            using var request = RequestOf(call);
            using var response = await Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, abort);
            var body = await Read(response.Content, received, abort);
            return new HttpAnswer((int)response.StatusCode, HeadersOf(response), body);
        }
        catch (Exception e)
        {
            return new HttpAnswer(0, new Dictionary<string, string>(), [], abort.IsCancellationRequested ? "aborted" : e.Message);
        }
    }

    static HttpRequestMessage RequestOf(HttpCall call)
    {
        var request = new HttpRequestMessage(new HttpMethod(call.Method), call.Url);
        if (call.Body != null || call.Method == "POST") request.Content = new ByteArrayContent(call.Body ?? []);
        if (call.Headers.FirstOrDefault(h => h.Value.AsSpan().ContainsAny('\r', '\n')).Key is { } broken)
            throw new FormatException($"The header {broken} holds a line break");
        foreach (var (name, value) in call.Headers)
            // What describes the body is refused by the request itself.
            if (!request.Headers.TryAddWithoutValidation(name, value)) request.Content?.Headers.TryAddWithoutValidation(name, value);
        return request;
    }

    static async Task<byte[]> Read(HttpContent content, Action<int, long> received, CancellationToken end)
    {
        var length = content.Headers.ContentLength ?? 0;
        using var stream = await content.ReadAsStreamAsync(end);
        var body = new MemoryStream();
        var piece = new byte[16 * 1024];
        for (int read; (read = await stream.ReadAsync(piece, end)) > 0;)
        {
            body.Write(piece, 0, read);
            if (body.Length > MostBytes) throw new IOException("The answer is too long");
            received(read, length);
        }
        return body.ToArray();
    }

    static Dictionary<string, string> HeadersOf(HttpResponseMessage response)
    {
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (name, values) in response.Headers.Concat(response.Content.Headers)) headers[name] = string.Join(", ", values);
        return headers;
    }
}
