using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Fennoway.Testing;

/// What a server was asked.
public sealed record WebCall(string Method, string Path, IReadOnlyDictionary<string, string> Headers, byte[] Body);

/// A real server on loopback that answers as the test says, and 404 elsewhere.
public sealed class WebServer : IDisposable
{
    readonly ConcurrentDictionary<string, Func<HttpListenerContext, Task>> answers = new();
    readonly ConcurrentQueue<WebCall> calls = new();
    readonly HttpListener listener;

    public WebServer()
    {
        (listener, Url) = Listen();
        Task.Run(Serve);
    }

    /// Without a slash at its end.
    public string Url { get; }
    public WebCall[] Calls => [.. calls];

    public void Answer(string path, string body, int status = 200, params (string Name, string Value)[] headers) => Answer(path, async context =>
    {
        context.Response.StatusCode = status;
        foreach (var (name, value) in headers) context.Response.Headers[name] = value;
        if (context.Request.HttpMethod != "HEAD") await context.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(body));
    });

    /// The answer ends when the task does.
    public void Answer(string path, Func<HttpListenerContext, Task> answer) => answers[path] = answer;

    static (HttpListener, string) Listen()
    {
        while (true)
        {
            using var probe = new TcpListener(IPAddress.Loopback, 0);
            probe.Start();
            var url = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}";
            probe.Stop();
            var listener = new HttpListener { Prefixes = { url + "/" } };
            try
            {
                listener.Start();
                return (listener, url);
            }
            catch (HttpListenerException) { } // another test took the port first
        }
    }

    async Task Serve()
    {
        while (listener.IsListening)
            try
            {
                Respond(await listener.GetContextAsync()).Forget();
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or InvalidOperationException)
            {
                return; // disposed
            }
    }

    async Task Respond(HttpListenerContext context)
    {
        var request = context.Request;
        var body = new MemoryStream();
        await request.InputStream.CopyToAsync(body);
        calls.Enqueue(new WebCall(request.HttpMethod, request.RawUrl!, request.Headers.AllKeys.ToDictionary(
            name => name!, name => request.Headers[name]!, StringComparer.OrdinalIgnoreCase), body.ToArray()));
        try
        {
            if (answers.TryGetValue(request.Url!.AbsolutePath, out var answer)) await answer(context);
            else context.Response.StatusCode = 404;
            context.Response.Close();
        }
        catch (Exception e) when (e is HttpListenerException or IOException or ObjectDisposedException) { } // the caller hung up
    }

    public void Dispose() => listener.Close();
}
