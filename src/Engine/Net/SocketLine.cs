using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Fennoway.Engine;

/// <summary>A WebSocket from its opening to its end. It lives on other threads; what the server says waits here until the game takes it.</summary>
public sealed class SocketLine
{
    /// <summary>No server of the game says more at once, and a broken one must not fill the memory.</summary>
    const int MostBytes = 16 << 20;
    static readonly TimeSpan TimeToPart = TimeSpan.FromSeconds(5);

    readonly ClientWebSocket socket = new();
    readonly ConcurrentQueue<SocketFrame> heard = new();
    readonly Channel<SocketFrame> post = Channel.CreateUnbounded<SocketFrame>();
    readonly CancellationTokenSource end = new();
    volatile bool isOver;

    public SocketLine(Uri address, IReadOnlyDictionary<string, string> headers) => Task.Run(() => Run(address, headers)).Forget();

    /// <summary>Why it ended; none when both sides had said all they wanted.</summary>
    public string? Failure { get; private set; }

    /// <summary>Nothing is left to take, and nothing comes any more.</summary>
    public bool IsOver => isOver && heard.IsEmpty;
    public bool HasNews => !heard.IsEmpty || isOver;

    /// <summary>False while nothing has come.</summary>
    public bool TryHear(out SocketFrame frame) => heard.TryDequeue(out frame);

    /// <summary>Leaves as soon as the line is open, after all that was sent before.</summary>
    public void Send(SocketFrame frame) => post.Writer.TryWrite(frame);

    /// <summary>What was sent still leaves.</summary>
    public void Close()
    {
        post.Writer.TryComplete();
        end.CancelAfter(TimeToPart);
    }

    async Task Run(Uri address, IReadOnlyDictionary<string, string> headers)
    {
        try
        {
            if (Device.Info.Reach == Reach.None) throw new IOException("The device has no network");
            // A proxy knows nothing of servers on this device, and few let a socket through.
            socket.Options.Proxy = null;
            foreach (var (name, value) in headers) socket.Options.SetRequestHeader(name, value);
            await socket.ConnectAsync(address, end.Token);
            await Task.WhenAll(SendAll(), HearAll());
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException or ArgumentException)
        {
            Failure = e.Message;
        }
        finally
        {
            post.Writer.TryComplete();
            socket.Dispose();
            isOver = true;
        }
    }

    async Task SendAll()
    {
        await foreach (var frame in post.Reader.ReadAllAsync(end.Token))
        {
            var (bytes, type) = frame.Text is { } text
                ? (Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text)
                : (frame.Bytes!, WebSocketMessageType.Binary);
            await socket.SendAsync(bytes, type, endOfMessage: true, end.Token);
        }
        if (socket.State is WebSocketState.Open or WebSocketState.CloseReceived)
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, end.Token);
    }

    async Task HearAll()
    {
        try
        {
            while (await Next() is { } frame) heard.Enqueue(frame);
        }
        finally { post.Writer.TryComplete(); }
    }

    /// <summary>None when the server hangs up.</summary>
    async Task<SocketFrame?> Next()
    {
        var bytes = new MemoryStream();
        var piece = new byte[16 * 1024];
        while (true)
        {
            var got = await socket.ReceiveAsync(piece, end.Token);
            if (got.MessageType == WebSocketMessageType.Close) return null;
            bytes.Write(piece, 0, got.Count);
            if (bytes.Length > MostBytes) throw new IOException("The message is too long");
            if (!got.EndOfMessage) continue;
            return got.MessageType == WebSocketMessageType.Text ? new(Encoding.UTF8.GetString(bytes.ToArray())) : new(null, bytes.ToArray());
        }
    }
}
