using System.Net;
using System.Net.Sockets;

namespace Fennoway.Testing;

/// <summary>Answers each packet on loopback.</summary>
public sealed class UdpServer : IDisposable
{
    readonly UdpClient socket = new(new IPEndPoint(IPAddress.Loopback, 0));

    public UdpServer(Func<byte[], byte[]> answer) => Task.Run(() => Serve(answer));

    public int Port => ((IPEndPoint)socket.Client.LocalEndPoint!).Port;

    async Task Serve(Func<byte[], byte[]> answer)
    {
        try
        {
            while (true)
            {
                var question = await socket.ReceiveAsync();
                await socket.SendAsync(answer(question.Buffer), question.RemoteEndPoint);
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { } // disposed
    }

    public void Dispose() => socket.Dispose();
}
