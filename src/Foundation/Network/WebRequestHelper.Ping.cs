using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using KestromPlatform.Diagnostics;

namespace KestromModule.Network;

public static partial class WebRequestHelper
{
    /// <summary>Milliseconds there and back; -1 without an answer.</summary>
    public static Task<int> CheckPing(string hostName, float timeout, CancellationToken cancel = default) =>
        Frame.Join(Task.Run(() => Ping(hostName, timeout, cancel)), cancel);

    static async Task<int> Ping(string hostName, float timeout, CancellationToken cancel)
    {
        try
        {
            var addresses = await Dns.GetHostAddressesAsync(hostName, AddressFamily.InterNetwork, cancel);
            if (addresses.Length == 0) return -1;
            using var ping = new Ping();
            var reply = await ping.SendPingAsync(addresses[0], TimeSpan.FromSeconds(timeout), cancellationToken: cancel);
            return reply.Status == IPStatus.Success ? (int)reply.RoundtripTime : -1;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Debugger.Info($"CheckPing: no way to the host {hostName}: {e.Message}");
            return -1;
        }
    }
}
