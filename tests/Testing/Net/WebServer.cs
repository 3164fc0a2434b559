using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;

namespace Fennoway.Testing;

/// <summary>What a server was asked.</summary>
public sealed record WebCall(string Method, string Path, IReadOnlyDictionary<string, string> Headers, byte[] Body);

/// <summary>A real server on loopback that answers as the test says, and 404 elsewhere.</summary>
public sealed class WebServer : IDisposable
{
    readonly ConcurrentDictionary<string, Func<WebReply, Task>> answers = new();
    readonly ConcurrentQueue<WebCall> calls = new();
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public WebServer()
    {
        listener.Start();
        Url = $"http://{listener.LocalEndpoint}";
        Task.Run(Serve);
    }

    /// <summary>Without a slash at its end.</summary>
    public string Url { get; }
    public WebCall[] Calls => [.. calls];

    public void Answer(string path, string body, int status = 200, params (string Name, string Value)[] headers) =>
        answers[path] = reply => reply.Send(status, body, headers);

    /// <summary>Sends pieces of unknown number; the answer ends when the task does.</summary>
    public void Answer(string path, Func<WebReply, Task> answer) => answers[path] = async reply =>
    {
        await HeldCalls.Hold(answer(reply));
        await reply.End();
    };

    /// <summary>Opens a socket; it ends when the task does.</summary>
    public void Talk(string path, Func<WebSocket, Task> talk) => answers[path] = async reply =>
    {
        using var socket = await reply.OpenSocket();
        await talk(socket);
    };

    async Task Serve()
    {
        try
        {
            while (true) Respond(await listener.AcceptTcpClientAsync()).Forget();
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { } // disposed
    }

    async Task Respond(TcpClient client)
    {
        using var connection = client;
        try
        {
            var stream = client.GetStream();
            if (await Read(stream) is not { } call) return;
            calls.Enqueue(call);
            var reply = new WebReply(stream, call);
            await (answers.TryGetValue(call.Path.Split('?')[0], out var answer) ? answer(reply) : reply.Send(404, ""));
        }
        catch (Exception e) when (e is IOException or WebSocketException) { } // the caller hung up
    }

    static async Task<WebCall?> Read(Stream stream)
    {
        var head = new List<byte>();
        var one = new byte[1];
        while (!head.TakeLast(4).SequenceEqual("\r\n\r\n"u8.ToArray()))
        {
            if (await stream.ReadAsync(one) == 0) return null;
            head.Add(one[0]);
        }
        var lines = Encoding.ASCII.GetString([.. head]).Split("\r\n", StringSplitOptions.RemoveEmptyEntries);
        var request = lines[0].Split(' ');
        var headers = lines.Skip(1).Select(line => line.Split(": ", 2))
            .ToDictionary(pair => pair[0], pair => pair[1], StringComparer.OrdinalIgnoreCase);
        var body = new byte[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        await stream.ReadExactlyAsync(body);
        return new WebCall(request[0], request[1], headers, body);
    }

    public void Dispose() => listener.Dispose();
}
