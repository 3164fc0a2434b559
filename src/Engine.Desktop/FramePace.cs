using System.Diagnostics;
using SDL;

namespace Fennoway.Engine.Desktop;

/// <summary>Holds the frames to the rate that the game wants.</summary>
sealed class FramePace
{
    // A little faster than the rate, so that a screen with a beat of its own sets it.
    const double Ahead = 1.02;

    long last = Stopwatch.GetTimestamp();
    double due;

    /// <summary>Waits for the next frame's time; answers with the seconds since the last one.</summary>
    public double Next()
    {
        var length = 1 / (Frame.Rate * Ahead);
        var wait = due - Stopwatch.GetElapsedTime(last).TotalSeconds;
        if (wait > 0) SDL3.SDL_DelayNS((ulong)(wait * 1e9));
        var now = Stopwatch.GetTimestamp();
        var passed = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
        // What a wait took too long is taken off the next one; after a stall the beat begins anew.
        due = passed - due < length ? length - (passed - due) : length;
        last = now;
        return passed;
    }

    /// <summary>The time until now belongs to no frame.</summary>
    public void Restart() => (last, due) = (Stopwatch.GetTimestamp(), 0);
}
