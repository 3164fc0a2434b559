using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;

namespace Fennoway.Tests.Platform;

/// <summary>A chat that says whatever a test wants. By itself it only lets the game in.</summary>
sealed class ScriptedChat
{
    readonly ConcurrentQueue<string> heard = new();
    volatile WebSocket? line;
    volatile int lines;

    public ScriptedChat(WebServer server) => server.Talk("/socket/", Serve);

    /// <summary>How often the game has come.</summary>
    public int Lines => lines;
    /// <summary>What it has said since it was last asked, without the opening.</summary>
    public string[] Heard()
    {
        var all = new List<string>();
        while (heard.TryDequeue(out var frame)) all.Add(frame);
        return [.. all];
    }

    public bool HasHeard(string frame) => heard.Any(text => text.Contains(frame));

    public void Say(string frame) => Write(line!, frame).GetAwaiter().GetResult();
    public void Say(string name, string what) => Say($"42[\"{name}\",{what}]");

    /// <summary>Without a word.</summary>
    public void Cut() => line!.Abort();

    async Task Serve(WebSocket opened)
    {
        line = opened;
        lines++;
        await Write(opened, """0{"sid":"a","upgrades":[],"pingInterval":25000,"pingTimeout":20000,"maxPayload":1000000}""");
        var piece = new byte[16 * 1024];
        while (await opened.ReceiveAsync(piece, CancellationToken.None) is { MessageType: WebSocketMessageType.Text } got)
        {
            var text = Encoding.UTF8.GetString(piece, 0, got.Count);
            if (text == "40") await Write(opened, """40{"sid":"b"}""");
            else heard.Enqueue(text);
        }
    }

    static Task Write(WebSocket line, string text) => line.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, CancellationToken.None);
}
