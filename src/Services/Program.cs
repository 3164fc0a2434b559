using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Fennoway.Services;

const string Help = """
    fennoway-services [options]
      --address HOST:PORT   where they listen (127.0.0.1:7700)
      --data DIR            keep what they know in this folder (./services)
    """;

var (address, folder) = (new IPEndPoint(IPAddress.Loopback, 7700), "services");
for (var i = 0; i < args.Length; i += 2)
{
    if (args[i] == "--address" && i + 1 < args.Length && IPEndPoint.TryParse(args[i + 1], out var given)) address = given;
    else if (args[i] == "--data" && i + 1 < args.Length) folder = args[i + 1];
    else
    {
        Console.Error.WriteLine(Help);
        return 1;
    }
}
var end = new TaskCompletionSource();
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
try
{
    Directory.CreateDirectory(folder);
    using var home = new Home(folder, Console.Error.WriteLine, address);
    if (!await home.StartAsync()) return 1;
    Console.WriteLine($"The services listen on {home.Url}");
    await end.Task;
    return 0;
}
catch (Exception e) when (e is SocketException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    end.TrySetResult();
}
