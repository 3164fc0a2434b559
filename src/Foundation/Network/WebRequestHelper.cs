using System.Text;

namespace KestromModule.Network;

/// <summary>The one way out to servers. A request is given up when it stays silent for too long, not when it takes long.</summary>
public static partial class WebRequestHelper
{
    public const string CANCELED = "canceled";
    public const string TIME_OUT = "timeout";
    public const string CONTENT_TYPE = "Content-Type";
    public const string TEXT_PLAIN = "text/plain";
    public const string APP_OCTET_STREAM = "application/octet-stream";

    // With a delegate or a receiver: each answers the id by which the request can be stopped.

    public static int Head(string url, float timeout, HeadCallback? callback) =>
        Start(new HttpCall("HEAD", url), timeout, null, www => www.Headers, (error, resp) => callback?.Invoke(error, resp));

    public static int Get(string url, float timeout, GetCallback? callback, ProgressCallback? progressCallback = null) =>
        Start(new HttpCall("GET", url), timeout, progressCallback, TextOf, (error, resp) => callback?.Invoke(error, resp));

    public static int Get(string url, float timeout, IWebRequestReceiver receiver) =>
        Get(url, timeout, receiver.ReceiveWebResponse, receiver.ProgressDownload);

    public static int Post(string url, string? data, float timeout, PostStringCallback? callback, ProgressCallback? progressCallback = null) =>
        Start(CreatePostRequest(url, BytesOf(data), Typed(TEXT_PLAIN)), timeout, progressCallback, TextOf, (error, resp) => callback?.Invoke(error, resp));

    public static int Post(string url, string? data, float timeout, IWebRequestReceiver receiver) =>
        Post(url, data, timeout, receiver.ReceiveWebResponse, receiver.ProgressDownload);

    public static int Post(string url, byte[]? data, float timeout, PostBinaryCallback? callback, ProgressCallback? progressCallback = null) =>
        Start(CreatePostRequest(url, data, Typed(APP_OCTET_STREAM)), timeout, progressCallback, www => www.Body, (error, resp) => callback?.Invoke(error, resp));

    // Awaited: the error and what was received.

    public static Task<(WebRequestError error, IReadOnlyDictionary<string, string>? resp)> Head(
        string url, float timeout, CancellationToken cancel = default) =>
        Await(new HttpCall("HEAD", url), timeout, www => www.Headers, cancel);

    public static Task<(WebRequestError error, string? resp)> Get(string url, float timeout, CancellationToken cancel = default) =>
        Await(new HttpCall("GET", url), timeout, TextOf, cancel);

    public static Task<(WebRequestError error, string? resp)> Post(
        string url, string? data, float timeout, IReadOnlyDictionary<string, string>? headers) =>
        Post(url, BytesOf(data), timeout, headers);

    /// <summary>The caller's headers have to say that the body is packed.</summary>
    public static Task<(WebRequestError error, string? resp)> PostForGzip(
        string url, string? uriFormData, float timeout, IReadOnlyDictionary<string, string>? headers) =>
        Post(url, string.IsNullOrEmpty(uriFormData) ? null : GZipCompressor.Compress(uriFormData), timeout, headers);

    public static Task<(WebRequestError error, string? resp)> Post(
        string url, byte[]? rawData, float timeout, IReadOnlyDictionary<string, string>? headers) =>
        Await(CreatePostRequest(url, rawData, headers ?? Typed(TEXT_PLAIN)), timeout, TextOf);

    public static Task<(WebRequestError error, byte[]? resp)> Post(string url, byte[]? data, float timeout) =>
        Await(CreatePostRequest(url, data, Typed(APP_OCTET_STREAM)), timeout, www => www.Body);

    static HttpCall CreatePostRequest(string url, byte[]? data, IReadOnlyDictionary<string, string> headers) =>
        new("POST", url) { Body = data, Headers = new Dictionary<string, string>(headers) };

    static Dictionary<string, string> Typed(string contentType) => new() { [CONTENT_TYPE] = contentType };
    static byte[]? BytesOf(string? data) => string.IsNullOrEmpty(data) ? null : Encoding.UTF8.GetBytes(data);

    static string TextOf(HttpTransfer www)
    {
        using var reader = new StreamReader(new MemoryStream(www.Body));
        return reader.ReadToEnd();
    }
}
