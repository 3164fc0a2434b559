using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace Fennoway.Testing;

/// Another player's line to the chat, known there from the start.
public sealed class OtherPlayersChat : IDisposable
{
    readonly ClientWebSocket socket = new();

    internal OtherPlayersChat(RunningServices services, OtherPlayer player)
    {
        socket.Options.SetRequestHeader("apiKey", player.Session);
        socket.Options.Proxy = null;
        Finish(end => socket.ConnectAsync(new Uri($"{services.Url.Replace("http", "ws")}/corvin/socket/?EIO=4&transport=websocket"), end));
        Write("40");
        Hear("requestInfo");
        Say("responseInfo", $$"""{"userId":"{{player.Id}}"}""");
    }

    /// One event with its object as JSON.
    public void Say(string name, string what) => Write($"42[\"{name}\",{what}]");

    /// The next event of this name; what comes before it is passed over.
    public JsonElement Hear(string name)
    {
        while (true)
            if ((Read() ?? throw new EndOfStreamException("The line is over")) is ['4', '2', .. var text]
                && JsonDocument.Parse(text).RootElement is var heard && heard[0].GetString() == name) return heard[1];
    }

    /// As the line carries it.
    public void Write(string frame) => Finish(end => socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, end));

    /// The next frame; none when the line is over.
    public string? Read()
    {
        var text = new MemoryStream();
        var piece = new byte[16 * 1024];
        WebSocketReceiveResult got = null!;
        do
        {
            Finish(async end => got = await socket.ReceiveAsync(piece, end));
            text.Write(piece, 0, got.Count);
        } while (!got.EndOfMessage);
        return got.MessageType == WebSocketMessageType.Close ? null : Encoding.UTF8.GetString(text.ToArray());
    }

    /// Goes as the game does, and is gone when this returns.
    public void HangUp()
    {
        Write("41");
        while (Read() != null) { }
    }

    static void Finish(Func<CancellationToken, Task> work)
    {
        using var patience = new CancellationTokenSource(TestHost.Patience);
        Task.Run(() => work(patience.Token)).GetAwaiter().GetResult();
    }

    public void Dispose() => socket.Dispose();
}
