using System.Runtime.ExceptionServices;

namespace Fennoway.Testing;

/// <summary>The engine on a clock that the test steps, with nothing saved and nothing shown, and a record of what it says to the world.</summary>
public partial class TestHost : IDisposable
{
    readonly Host host;

    /// <param name="services">Those that the game asks. Without any, it is offline.</param>
    public TestHost(string? dataFolder = null, RunningServices? services = null, Disk? disk = null)
    {
        host = new Host(new HostOptions { Stepped = true, DataFolder = dataFolder, Disk = disk ?? new Disk() });
        Introduce();
        services?.Serve();
        StandBetweenFrames();
        Log.Written += line => { lock (Lines) Lines.Add(line); };
    }

    /// <summary>What the program says of itself when it starts.</summary>
    public static void Introduce() => Device.Info = Device.Info with { AppId = "com.fennoway.game", AppVersion = "26.1231.00" };

    /// <summary>Whoever has already built nodes when the test begins does it again: building brings the frames' own context back.</summary>
    protected static void StandBetweenFrames() =>
        SynchronizationContext.SetSynchronizationContext(new BetweenFrames(SynchronizationContext.Current!));

    /// <summary>Everything that was logged.</summary>
    public List<LogLine> Lines { get; } = [];
    /// <summary>What went wrong, as logged. Usually a test wants none.</summary>
    public IEnumerable<string> Failures => Lines.Where(l => l.Kind is LogKind.Error or LogKind.Exception or LogKind.Assertion).Select(l => l.Text);
    public Host Host => host;
    /// <summary>Where a test hangs its nodes to make them live.</summary>
    public Node Root => Scene.Current.Root;

    /// <summary>One frame. Game time waits for other threads and for servers, so that nothing is late on a slow machine;
    /// only a call that the test holds goes on meanwhile.</summary>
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

    /// <summary>Frames until the condition holds; fails when it does not within so many seconds of the game.</summary>
    public void Until(Func<bool> condition, double seconds = 60)
    {
        for (var end = Clock.RealSeconds + seconds; !condition(); Step())
            if (Clock.RealSeconds >= end) throw new TimeoutException($"It did not happen within {seconds} seconds");
    }

    /// <summary>Frames until the task is over; its failure is the test's.</summary>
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

    /// <summary>Runs it to its end beside the game's thread; its failure is the test's.</summary>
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
