using System.Collections.Concurrent;

namespace Fennoway.Engine;

/// What happens in one frame, and in which order.
sealed class FrameLoop
{
    public const float FixedStep = 0.02f;
    const int MostFixedSteps = 5;

    sealed class Wait_(Func<bool> due, int since, CancellationToken cancel)
    {
        public readonly TaskCompletionSource Done = new();
        public readonly Func<bool> Due = due;
        public readonly int Since = since;
        public readonly CancellationToken Cancel = cancel;
    }

    readonly int thread = Environment.CurrentManagedThreadId;
    readonly List<Wait_> waits = [], ends = [];
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> posted = new();
    double fixedTime;

    public FrameLoop() => Context = new FrameContext(this);

    public readonly FrameContext Context;
    public int Number;
    public float Delta, UnscaledDelta, Speed = 1;
    public double Time, UnscaledTime;
    public int Rate = 60;
    public bool IsMainThread => Environment.CurrentManagedThreadId == thread;
    /// Input and pointer events; the user interface fills it.
    public Action? HandleInput { get; set; }
    /// After the layout.
    public Action? Draw { get; set; }

    public static bool Reached(double seconds, int milliseconds) => Math.Floor(seconds * 1000 + 1e-4) >= milliseconds;

    public void Step(double seconds)
    {
        Number++;
        UnscaledDelta = (float)seconds;
        Delta = (float)(seconds * Speed);
        UnscaledTime += seconds;
        Time += seconds * Speed;

        var life = Run.Get<Life>();
        Guard(HandleInput);
        life.StartComponents();
        fixedTime = Math.Min(fixedTime + Delta, MostFixedSteps * FixedStep);
        for (; fixedTime >= FixedStep; fixedTime -= FixedStep) life.FixedStep();
        life.EachFrame();
        ResumeWaits();
        life.StepRoutines();
        Run.Get<TweenLoop>().Advance(Delta, UnscaledDelta);
        life.LateInFrame();
        Guard(Layout.Now);
        Guard(Draw);
        var ended = ends.ToArray();
        ends.Clear();
        foreach (var wait in ended) Finish(wait);
        life.DestroyWaiting();
    }

    public Task Wait(Func<bool> due, CancellationToken cancel) => Queue(waits, due, cancel);
    public Task WaitForEnd(CancellationToken cancel) => Queue(ends, static () => true, cancel);
    public void Post(SendOrPostCallback call, object? state) => posted.Enqueue((call, state));

    Task Queue(List<Wait_> list, Func<bool> due, CancellationToken cancel)
    {
        if (cancel.IsCancellationRequested) return Task.FromCanceled(cancel);
        if (!IsMainThread) throw new InvalidOperationException("Frames can be awaited on the main thread only");
        var wait = new Wait_(due, Number, cancel);
        list.Add(wait);
        return wait.Done.Task;
    }

    void ResumeWaits()
    {
        var count = waits.Count;
        var posts = posted.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var wait = waits[i];
            if (!IsOver(wait)) { waits[kept++] = wait; continue; }
            Finish(wait);
        }
        waits.RemoveRange(kept, count - kept);
        for (; posts > 0 && posted.TryDequeue(out var post); posts--) Guard(() => post.Call(post.State));
    }

    bool IsOver(Wait_ wait)
    {
        if (wait.Cancel.IsCancellationRequested) return true;
        if (wait.Since >= Number) return false;
        try { return wait.Due(); }
        catch (Exception e) { wait.Done.TrySetException(e); return true; }
    }

    static void Finish(Wait_ wait)
    {
        if (wait.Cancel.IsCancellationRequested) wait.Done.TrySetCanceled(wait.Cancel);
        else wait.Done.TrySetResult();
    }

    /// A failure in one place is told and does not bring the frame down.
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
