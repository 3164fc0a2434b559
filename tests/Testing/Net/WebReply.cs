using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;

namespace Fennoway.Testing;

/// <summary>A server's answer on its way.</summary>
public sealed class WebReply(Stream stream, WebCall call)
{
    bool hasBegun;

    internal async Task Send(int status, string body, params (string Name, string Value)[] headers)
    {
        var bytes = Encoding.UTF8.GetBytes(body);
        await Begin(status, [("Content-Length", bytes.Length.ToString()), .. headers]);
        if (call.Method != "HEAD") await stream.WriteAsync(bytes);
    }

    /// <summary>A piece of the answer, which arrives at once.</summary>
    public async Task Send(string piece)
    {
        await BeginPieces();
        await stream.WriteAsync(Encoding.UTF8.GetBytes($"{Encoding.UTF8.GetByteCount(piece):x}\r\n{piece}\r\n"));
    }

    internal async Task End()
    {
        await BeginPieces();
        await stream.WriteAsync("0\r\n\r\n"u8.ToArray());
    }

    /// <summary>From here on both speak as they like.</summary>
    internal async Task<WebSocket> OpenSocket()
    {
        var key = SHA1.HashData(Encoding.ASCII.GetBytes(call.Headers["Sec-WebSocket-Key"] + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11"));
        var head = $"HTTP/1.1 101 -\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: {Convert.ToBase64String(key)}\r\n\r\n";
        await stream.WriteAsync(Encoding.ASCII.GetBytes(head));
        return WebSocket.CreateFromStream(stream, new WebSocketCreationOptions { IsServer = true });
    }

    async Task BeginPieces()
    {
        if (!hasBegun) await Begin(200, ("Transfer-Encoding", "chunked"));
        hasBegun = true;
    }

    async Task Begin(int status, params (string Name, string Value)[] headers)
    {
        var head = string.Concat(headers.Select(header => $"{header.Name}: {header.Value}\r\n"));
        await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status} -\r\nConnection: close\r\n{head}\r\n"));
    }
}
