using System.Net;
using System.Net.Sockets;

namespace Fennoway.Testing;

/// <summary>Answers each packet on loopback.</summary>
public sealed class UdpServer : IDisposable
{
    readonly UdpClient socket = new(new IPEndPoint(IPAddress.Loopback, 0));

    /// <summary>On a thread of its own: a busy machine gives none away within the half second that the game waits.</summary>
    public UdpServer(Func<byte[], byte[]> answer) => Task.Factory.StartNew(() => Serve(answer), TaskCreationOptions.LongRunning);

    public int Port => ((IPEndPoint)socket.Client.LocalEndPoint!).Port;

    void Serve(Func<byte[], byte[]> answer)
    {
        var from = new IPEndPoint(IPAddress.Any, 0);
        try
        {
            // Nothing comes when it is disposed meanwhile.
            while (socket.Receive(ref from) is { Length: > 0 } question) socket.Send(answer(question), from);
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { } // disposed
    }

    public void Dispose() => socket.Dispose();
}
