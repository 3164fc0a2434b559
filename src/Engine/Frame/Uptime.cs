using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Fennoway.Engine;

/// <summary>A clock that nobody can set and that goes on while the device sleeps: the day changes and hearts fill up under a closed lid
/// too.</summary>
static class Uptime
{
    /// <summary>What Linux calls the time since boot. Its usual stopwatch stands still during sleep.</summary>
    const int SinceBoot = 7;

    readonly record struct Moment(nint Seconds, nint Nanoseconds);

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int Read(int clock, out Moment now);

    public static double Seconds => OperatingSystem.IsLinux() && Read(SinceBoot, out var now) == 0
        ? now.Seconds + now.Nanoseconds / 1e9
        : Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
}
