namespace Fennoway.Engine;

/// <summary>The present frame, and waiting for later ones. Every wait resumes on the main thread.</summary>
public static class Frame
{
    static FrameLoop Loop => Run.Get<FrameLoop>();

    /// <summary>Counts from 1; 0 before the first frame.</summary>
    public static int Number => Loop.Number;
    /// <summary>Game seconds since the last frame.</summary>
    public static float Delta => Loop.Delta;
    public static float UnscaledDelta => Loop.UnscaledDelta;
    /// <summary>Game seconds since the run began. Stands still while the game is paused.</summary>
    public static double Time => Loop.Time;
    public static double UnscaledTime => Loop.UnscaledTime;
    /// <summary>How fast game time goes; 1 is normal.</summary>
    public static float Speed { get => Loop.Speed; set => Loop.Speed = value; }
    /// <summary>Frames a second that the window aims at.</summary>
    public static int Rate { get => Loop.Rate; set => Loop.Rate = value; }
    public static bool IsMainThread => Loop.IsMainThread;

    public static Task Next(CancellationToken cancel = default) => Wait(new(Number, cancel));

    /// <summary>Resumes when this frame has been drawn.</summary>
    public static Task End(CancellationToken cancel = default) => Loop.WaitForEnd(new(Number, cancel));

    /// <summary>Whole milliseconds of game time. Resumes in the first frame at or past it.</summary>
    public static Task Delay(int milliseconds, CancellationToken cancel = default) =>
        Wait(new(Number, cancel) { Until = Time + milliseconds / 1000d });

    /// <summary>Goes on while game time stands still.</summary>
    public static Task DelayUnscaled(int milliseconds, CancellationToken cancel = default) =>
        Wait(new(Number, cancel) { Until = UnscaledTime + milliseconds / 1000d, IsUnscaled = true });

    /// <summary>Tested once a frame, first in the next one, never inside the call.</summary>
    public static Task Until(Func<bool> condition, CancellationToken cancel = default) =>
        Wait(new(Number, cancel) { Condition = condition });

    /// <summary>Whether it came to hold within so many game seconds.</summary>
    public static async Task<bool> Until(Func<bool> condition, float seconds)
    {
        var (end, isMet) = (Time + seconds, false);
        await Until(() => (isMet = condition()) || Time > end);
        return isMet;
    }

    static Task Wait(FrameWait wait) => Loop.Wait(wait);

    /// <summary>The result of another thread's work, in a later frame. The frames look for it: a result that is brought to a game
    /// which has ended would be waited for without end by a test runner.</summary>
    public static async Task<T> Join<T>(Task<T> work, CancellationToken cancel = default)
    {
        var joined = Loop.Joined;
        joined.Add(work);
        try
        {
            await Until(() => work.IsCompleted, cancel);
            return await work;
        }
        finally { joined.Remove(work); }
    }

    /// <summary>Runs the action on the main thread in the next frame's turn of awaited work. Any thread may call.</summary>
    public static void Post(Action action) => Loop.Context.Post(static a => ((Action)a!)(), action);

    /// <summary>Throws where the scene is changed from another thread.</summary>
    internal static void CheckThread()
    {
        var loop = Loop;
        if (!loop.IsMainThread) throw new InvalidOperationException("The scene may be changed on the main thread only");
        loop.UseContext();
    }
}
