using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Threading.Channels;

namespace Fennoway.Services;

/// <summary>One player's line to the chat: Socket.IO, as far as the game speaks it, over a WebSocket.</summary>
sealed class SocketLine : IAsyncDisposable
{
    const int MostBytes = 64 * 1024;
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(25), Patience = TimeSpan.FromSeconds(20);

    readonly WebSocket socket;
    readonly CancellationTokenSource over;
    readonly ITimer ping;
    readonly Task sending;
    // A WebSocket takes one frame at a time; who cannot keep up with the room is dropped.
    readonly Channel<string> post = Channel.CreateBounded<string>(256);

    /// <param name="end">When the other side is known to be gone.</param>
    public SocketLine(WebSocket socket, TimeProvider time, CancellationToken end)
    {
        this.socket = socket;
        over = CancellationTokenSource.CreateLinkedTokenSource(end);
        ping = time.CreateTimer(_ => Write("2"), null, Pause, Pause);
        sending = SendAll();
    }

    public string Id { get; } = Guid.NewGuid().ToString("N");

    public void Send<T>(string name, T sent) => Write($"42[\"{name}\",{JsonSerializer.Serialize(sent, typeof(T), Json.Default)}]");

    /// <summary>Until either side hangs up, or the player has been silent for too long, or speaks something else.</summary>
    public async Task Listen(Action entered, Func<string, Said, Task> heard)
    {
        var (pause, patience) = (Pause.TotalMilliseconds, Patience.TotalMilliseconds);
        Write($$"""0{"sid":"{{Id}}","upgrades":[],"pingInterval":{{pause}},"pingTimeout":{{patience}},"maxPayload":{{MostBytes}}}""");
        try
        {
            if (await Next() is not ['4', '0', ..]) return;
            Write($$"""40{"sid":"{{Id}}"}""");
            entered();
            while (await Next() is ['4', '2', .. var said]) await Hear(said, heard);
        }
        catch (Exception e) when (e is OperationCanceledException or WebSocketException or JsonException) { } // gone, or speaks something else
    }

    static async Task Hear(string text, Func<string, Said, Task> heard)
    {
        using var sent = JsonDocument.Parse(text);
        if (sent.RootElement is { ValueKind: JsonValueKind.Array } said && said.GetArrayLength() > 1)
            await heard(Read<string>(said[0]), Read<Said>(said[1]));
    }

    static T Read<T>(JsonElement sent) where T : class => sent.Deserialize(typeof(T), Json.Default) as T ?? throw new JsonException();

    /// <summary>The next text that is no answer to a ping; none when the player hung up.</summary>
    async Task<string?> Next()
    {
        string? text;
        do
        {
            over.CancelAfter(Pause + Patience);
            text = await Read();
        } while (text == "3");
        return text;
    }

    async Task<string?> Read()
    {
        var text = new ArrayBufferWriter<byte>();
        while (text.WrittenCount < MostBytes)
        {
            var got = await socket.ReceiveAsync(text.GetMemory(4096), over.Token);
            if (got.MessageType != WebSocketMessageType.Text) return null;
            text.Advance(got.Count);
            if (got.EndOfMessage) return Encoding.UTF8.GetString(text.WrittenSpan);
        }
        return null;
    }

    void Write(string frame)
    {
        if (!post.Writer.TryWrite(frame)) over.Cancel();
    }

    async Task SendAll()
    {
        try
        {
            await foreach (var frame in post.Reader.ReadAllAsync(over.Token))
                await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, over.Token);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, over.Token);
        }
        catch (Exception e) when (e is OperationCanceledException or WebSocketException) { } // gone
    }

    /// <summary>Says what is left to say, and hangs up.</summary>
    public async ValueTask DisposeAsync()
    {
        await ping.DisposeAsync();
        post.Writer.TryComplete();
        await sending;
        over.Dispose();
        socket.Dispose();
    }
}
