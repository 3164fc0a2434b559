namespace Fennoway.Engine.Desktop;

/// <summary>Holds the frames to a rate. The clock counts seconds.</summary>
sealed class FramePace(Func<double> clock, Action<double> sleep)
{
    // A little faster than the rate, so that a screen with a beat of its own sets it.
    const double Ahead = 1.02;

    double last = clock(), due;

    /// <summary>For so many of the screen's beats a picture stands that the game comes closest to its rate; where two do, for the fewer.</summary>
    public static int Beats(double beatsASecond) => Math.Max(1, (int)(beatsASecond / Frame.Rate + 0.49));

    /// <summary>Waits for the next frame's time; answers with the seconds since the last one.</summary>
    public double Next(double rate)
    {
        var length = 1 / (rate * Ahead);
        var wait = due - (clock() - last);
        if (wait > 0) sleep(wait);
        var now = clock();
        var passed = now - last;
        // What a wait took too long is taken off the next one; after a stall the beat begins anew.
        due = passed - due < length ? length - (passed - due) : length;
        last = now;
        return passed;
    }

    /// <summary>The time until now belongs to no frame.</summary>
    public void Restart() => (last, due) = (clock(), 0);
}
