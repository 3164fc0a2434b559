/*
 * Runs the services from a command line: it reads the options, creates the folder, starts Home and
 * waits for a signal. Leaving the block disposes Home. The exit code is 0 after a signal or the
 * help, and 1 for a bad option or a failed start.
 */
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Fennoway.Services;

const string Help = """
    fennoway-services [options]
      --address HOST:PORT   where they listen (127.0.0.1:7700); 0.0.0.0:7700 for everybody in the network
      --data DIR            keep what they know in this folder (./services)
      --help                show this
    """;

var (address, folder) = (new IPEndPoint(IPAddress.Loopback, 7700), "services");
var end = new TaskCompletionSource();
// Registered before the start, so that a signal during it is remembered and the wait below ends at
// once.
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
try
{
    for (var i = 0; i < args.Length; i += 2)
    {
        string Value() => args.ElementAtOrDefault(i + 1) is { Length: > 0 } value ? value : throw new FormatException($"{args[i]} needs a value");
        switch (args[i])
        {
            case "--address": address = AddressOf(Value()); break;
            case "--data": folder = Value(); break;
            case "--help" or "-h": Console.WriteLine(Help); return 0;
            default: throw new FormatException($"There is no option {args[i]}");
        }
    }
    Directory.CreateDirectory(folder);
    using var home = new Home(folder, Console.Error.WriteLine, address);
    // Home has already reported the reason through the callback given to it.
    if (!await home.StartAsync()) return 1;
    Console.WriteLine($"The services listen on {home.Url}");
    await end.Task;
    return 0;
}
catch (Exception e) when (e is FormatException or SocketException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

static IPEndPoint AddressOf(string text) =>
    text.Contains(':') && IPEndPoint.TryParse(text.Replace("localhost", "127.0.0.1"), out var address)
        ? address
        : throw new FormatException($"{text} is no address; write it like 127.0.0.1:7700");

void End(PosixSignalContext signal)
{
    // Keeps the process from ending at once, so that Home can be disposed. A second signal finds
    // the task completed and changes nothing.
    signal.Cancel = true;
    end.TrySetResult();
}
