using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Threading.Channels;

namespace Fennoway.Services;

/// One player's line to the chat: Socket.IO, as far as the game speaks it, over a WebSocket.
sealed class SocketLine(WebSocket socket, TimeProvider time)
{
    const int MostBytes = 64 * 1024;
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(25), Patience = TimeSpan.FromSeconds(20);

    // A WebSocket takes one frame at a time; who cannot keep up with the room is dropped.
    readonly Channel<string> post = Channel.CreateBounded<string>(256);

    public string Id { get; } = Guid.NewGuid().ToString("N");

    public void Send<T>(string name, T sent) => Write($"42[\"{name}\",{JsonSerializer.Serialize(sent, typeof(T), Json.Default)}]");

    /// Ends when either side hangs up or the player has been silent for too long.
    public async Task Run(Action entered, Func<string, Said, Task> heard, CancellationToken end)
    {
        using var silence = new CancellationTokenSource(Pause + Patience, time);
        using var over = CancellationTokenSource.CreateLinkedTokenSource(silence.Token, end);
        await using var ping = time.CreateTimer(_ => Write("2"), null, Pause, Pause);
        var (pause, patience) = (Pause.TotalMilliseconds, Patience.TotalMilliseconds);
        Write($$"""0{"sid":"{{Id}}","upgrades":[],"pingInterval":{{pause}},"pingTimeout":{{patience}},"maxPayload":{{MostBytes}}}""");
        var sending = SendAll(over.Token);
        try
        {
            for (var isOpen = false; await Next(over.Token) is { } frame;)
            {
                silence.CancelAfter(Pause + Patience);
                if (frame == "3") continue;
                if (!isOpen && frame.StartsWith("40", StringComparison.Ordinal))
                {
                    isOpen = true;
                    Write($$"""40{"sid":"{{Id}}"}""");
                    entered();
                }
                else if (isOpen && frame.StartsWith("42[", StringComparison.Ordinal)) await Hear(frame[2..], heard);
                else break;
            }
        }
        catch (Exception e) when (e is OperationCanceledException or WebSocketException or JsonException) { } // gone, or speaks something else
        post.Writer.TryComplete();
        await sending;
        socket.Abort();
    }

    static async Task Hear(string text, Func<string, Said, Task> heard)
    {
        using var sent = JsonDocument.Parse(text);
        if (sent.RootElement.EnumerateArray().ToArray() is [{ ValueKind: JsonValueKind.String } name, { ValueKind: JsonValueKind.Object } what, ..])
            await heard(name.GetString()!, (Said)what.Deserialize(typeof(Said), Json.Default)!);
    }

    void Write(string frame)
    {
        if (!post.Writer.TryWrite(frame)) post.Writer.TryComplete();
    }

    async Task SendAll(CancellationToken over)
    {
        try
        {
            await foreach (var frame in post.Reader.ReadAllAsync(over))
                await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, over);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, over);
        }
        catch (Exception e) when (e is OperationCanceledException or WebSocketException) { } // gone
    }

    /// The next whole text; none when the player hung up or says too much.
    async Task<string?> Next(CancellationToken over)
    {
        var text = new ArrayBufferWriter<byte>();
        while (text.WrittenCount < MostBytes)
        {
            var got = await socket.ReceiveAsync(text.GetMemory(4096), over);
            if (got.MessageType != WebSocketMessageType.Text) return null;
            text.Advance(got.Count);
            if (got.EndOfMessage) return Encoding.UTF8.GetString(text.WrittenSpan);
        }
        return null;
    }
}
