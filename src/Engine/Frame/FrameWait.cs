namespace Fennoway.Engine;

/// <summary>Somebody waits for a later frame: for the next one, for a time, or for a condition.</summary>
sealed class FrameWait(int since, CancellationToken cancel) : TaskCompletionSource
{
    /// <summary>Seconds of the clock that counts; none waits for no time.</summary>
    public double? Until { get; init; }
    public bool IsUnscaled { get; init; }
    public Func<bool>? Condition { get; init; }

    /// <summary>A frame too many for a delay of 200 ms, because twelve frames add up to 0.19999 seconds, would be seen.</summary>
    const double Noise = 1e-7;

    public bool IsDue(FrameLoop loop)
    {
        if (cancel.IsCancellationRequested) return true;
        if (since >= loop.Number) return false;
        if (Until is { } time) return (IsUnscaled ? loop.UnscaledTime : loop.Time) + Noise >= time;
        try { return Condition == null || Condition(); }
        catch (Exception e) { return TrySetException(e); }
    }

    /// <summary>Resumes the waiter inside the call.</summary>
    public void Finish()
    {
        if (cancel.IsCancellationRequested) TrySetCanceled(cancel);
        else TrySetResult();
    }
}
