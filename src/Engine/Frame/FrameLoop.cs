namespace Fennoway.Engine;

/// <summary>What happens in one frame, and in which order.</summary>
sealed class FrameLoop
{
    const float FixedStep = 0.02f;
    const int MostFixedSteps = 5;

    readonly int thread = Environment.CurrentManagedThreadId;
    readonly List<FrameWait> waits = [];
    List<FrameWait> ends = [], ending = [];
    double fixedTime;
    bool isStepping;

    public FrameLoop() => Context = new FrameContext(this);

    public readonly FrameContext Context;
    /// <summary>What other threads do for somebody who waits here.</summary>
    public readonly List<Task> Joined = [];
    public int Number;
    public float Delta, UnscaledDelta, Speed = 1;
    /// <summary>Seconds of game time that a frame may take at the most.</summary>
    public double Longest = double.PositiveInfinity;
    public double Time, UnscaledTime;
    public int Rate = 60;
    public bool IsMainThread => Environment.CurrentManagedThreadId == thread;
    /// <summary>Input and pointer events; the user interface fills it.</summary>
    public Action? HandleInput { get; set; }
    /// <summary>After the layout.</summary>
    public Action? Draw { get; set; }

    public void Step(double seconds)
    {
        if (isStepping) throw new InvalidOperationException("A frame cannot run inside another one");
        isStepping = true;
        try
        {
            UseContext();
            RunFrame(seconds);
        }
        finally { isStepping = false; }
    }

    void RunFrame(double seconds)
    {
        var scaled = Math.Min(seconds, Longest) * Speed;
        Number++;
        (UnscaledDelta, Delta) = ((float)seconds, (float)scaled);
        UnscaledTime += seconds;
        Time += scaled;

        var life = Run.Get<Life>();
        Guard(HandleInput);
        life.StartComponents();
        RunFixedSteps(life, scaled);
        life.EachFrame();
        ResumeWaits();
        life.StepRoutines();
        Run.Get<TweenLoop>().Advance(Number, scaled, seconds);
        life.LateInFrame();
        Guard(Layout.Now);
        Guard(Draw);
        ResumeEnds();
        life.DestroyWaiting();
    }

    /// <summary>After a stall only the last few are made up for.</summary>
    void RunFixedSteps(Life life, double seconds)
    {
        fixedTime = Math.Min(fixedTime + seconds, MostFixedSteps * FixedStep);
        for (; fixedTime >= FixedStep; fixedTime -= FixedStep) life.FixedStep();
    }

    public Task Wait(FrameWait wait) => Join(waits, wait);
    public Task WaitForEnd(FrameWait wait) => Join(ends, wait);

    Task Join(List<FrameWait> list, FrameWait wait)
    {
        if (!IsMainThread) throw new InvalidOperationException("Frames can be awaited on the main thread only");
        UseContext();
        list.Add(wait);
        return wait.Task;
    }

    /// <summary>Whoever awaits on the main thread comes back to it. A test runner, for one, puts a context of its own around each test.</summary>
    public void UseContext()
    {
        if (SynchronizationContext.Current != Context) SynchronizationContext.SetSynchronizationContext(Context);
    }

    /// <summary>Those that wait since before this step, and what was posted before it; what they ask for runs in the next frame.</summary>
    void ResumeWaits()
    {
        var posts = Context.Count;
        var count = waits.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var wait = waits[i];
            if (wait.IsDue(this)) wait.Finish();
            else waits[kept++] = wait;
        }
        waits.RemoveRange(kept, count - kept);
        Context.Run(posts);
    }

    void ResumeEnds()
    {
        (ends, ending) = (ending, ends);
        foreach (var wait in ending) wait.Finish();
        ending.Clear();
    }

    /// <summary>A failure in one place is told and does not bring the frame down.</summary>
    public static void Guard(Action? action)
    {
        try { action?.Invoke(); }
        catch (Exception e) { Log.Exception(e); }
    }

    public static void Guard<T>(Action<T>? action, T value)
    {
        try { action?.Invoke(value); }
        catch (Exception e) { Log.Exception(e); }
    }
}
