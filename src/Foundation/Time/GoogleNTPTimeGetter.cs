using System.Buffers.Binary;
using System.Net.Sockets;

namespace KestromModule.TimeUtility.Implements;

/// <summary>Asks a public time server by its own protocol (SNTP, version 3).</summary>
public sealed class GoogleNTPTimeGetter : BaseTimeGetter
{
    const byte ClientOfVersion3 = 0x1B;
    const int TransmitTime = 40;
    static readonly DateTime Epoch = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public override async Task<(bool isSuccess, DateTime time, float jumpSeconds)> GetTime()
    {
        var (host, port) = (TimeAddress.NtpHost, TimeAddress.NtpPort);
        try
        {
            var (isSuccess, time) = ParseNetworkTime(await Frame.Join(Task.Run(() => Exchange(host, port))));
            return (isSuccess, time, 0);
        }
        catch (SocketException)
        {
            return default;
        }
    }

    /// <summary>Blocks for up to half a second, and longer for the name of the host: for a thread of its own.</summary>
    static byte[] Exchange(string host, int port)
    {
        var data = new byte[48];
        data[0] = ClientOfVersion3;
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { ReceiveTimeout = 500 };
        socket.Connect(host, port);
        socket.Send(data);
        socket.Receive(data);
        return data;
    }

    public static (bool isSuccess, DateTime time) ParseNetworkTime(byte[] TheByteArray)
    {
        ulong seconds = BinaryPrimitives.ReadUInt32BigEndian(TheByteArray.AsSpan(TransmitTime));
        ulong fraction = BinaryPrimitives.ReadUInt32BigEndian(TheByteArray.AsSpan(TransmitTime + 4));
        var milliseconds = seconds * 1000 + (fraction * 1000 >> 32);
        return milliseconds == 0 ? (false, Clock.UtcNow) : (true, Epoch.AddMilliseconds(milliseconds));
    }
}
