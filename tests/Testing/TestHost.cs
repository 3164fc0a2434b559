using System.Runtime.ExceptionServices;

namespace Fennoway.Testing;

/// The engine on a clock that the test steps, with nothing saved and nothing shown, and a record of what it says to the world.
public partial class TestHost : IDisposable
{
    readonly Host host;

    /// <param name="services">Those that the game asks. Without any, it is offline.</param>
    public TestHost(string? dataFolder = null, RunningServices? services = null, Disk? disk = null)
    {
        host = new Host(new HostOptions { Stepped = true, DataFolder = dataFolder, Disk = disk ?? new Disk() });
        services?.Serve();
        StandBetweenFrames();
        Log.Written += line => { lock (Lines) Lines.Add(line); };
    }

    /// Whoever has already built nodes when the test begins does it again: building brings the frames' own context back.
    protected static void StandBetweenFrames() =>
        SynchronizationContext.SetSynchronizationContext(new BetweenFrames(SynchronizationContext.Current!));

    /// Everything that was logged.
    public List<LogLine> Lines { get; } = [];
    /// What went wrong, as logged. Usually a test wants none.
    public IEnumerable<string> Failures => Lines.Where(l => l.Kind is LogKind.Error or LogKind.Exception or LogKind.Assertion).Select(l => l.Text);
    public Host Host => host;
    /// Where a test hangs its nodes to make them live.
    public Node Root => Scene.Current.Root;

    /// One frame. Game time waits for other threads and for servers, so that nothing is late on a slow machine;
    /// only a call that the test holds goes on meanwhile.
    public void Step(double seconds = 1 / 60d)
    {
        if (seconds > 0 && IsWorkElsewhere) InRealTime(() => !IsWorkElsewhere);
        host.Step(seconds);
    }

    bool IsWorkElsewhere => host.WorkElsewhere > HeldCalls.Count;

    public void Steps(int frames, double seconds = 1 / 60d)
    {
        for (; frames > 0; frames--) Step(seconds);
    }

    /// Frames until the condition holds; fails when it does not within so many seconds of the game.
    public void Until(Func<bool> condition, double seconds = 60)
    {
        for (var end = Clock.RealSeconds + seconds; !condition(); Step())
            if (Clock.RealSeconds >= end) throw new TimeoutException($"It did not happen within {seconds} seconds");
    }

    /// Frames until the task is over; its failure is the test's.
    public void Await(Task task, double seconds = 60)
    {
        Until(() => task.IsCompleted, seconds);
        task.GetAwaiter().GetResult();
    }

    public T Await<T>(Task<T> task, double seconds = 60)
    {
        Await((Task)task, seconds);
        return task.GetAwaiter().GetResult();
    }

    /// Runs it to its end beside the game's thread; its failure is the test's.
    public static void OnAnotherThread(Action action)
    {
        Exception? failure = null;
        var thread = new Thread(() =>
        {
            try { action(); }
            catch (Exception e) { failure = e; }
        });
        thread.Start();
        thread.Join();
        if (failure != null) ExceptionDispatchInfo.Throw(failure);
    }

    public virtual void Dispose()
    {
        host.Dispose();
        GC.SuppressFinalize(this);
    }
}
