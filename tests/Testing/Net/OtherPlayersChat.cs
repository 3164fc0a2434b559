using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace Fennoway.Testing;

/// <summary>Another player's line to the chat, known there from the start.</summary>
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

    /// <summary>One event with its object as JSON.</summary>
    public void Say(string name, string what) => Write($"42[\"{name}\",{what}]");

    /// <summary>The next event of this name; what comes before it is passed over.</summary>
    public JsonElement Hear(string name)
    {
        while (true)
            if ((Read() ?? throw new EndOfStreamException("The line is over")) is ['4', '2', .. var text]
                && JsonDocument.Parse(text).RootElement is var heard && heard[0].GetString() == name) return heard[1];
    }

    /// <summary>As the line carries it.</summary>
    public void Write(string frame) => Finish(end => socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, end));

    /// <summary>The next frame; none when the line is over.</summary>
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

    /// <summary>Goes as the game does, and is gone when this returns.</summary>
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
