namespace Fennoway.Engine;

/// Runs the game, with or without a window: begins a run, owns the frame, answers to whoever steps it.
public sealed class Host : IDisposable
{
    readonly SynchronizationContext? before = SynchronizationContext.Current;
    readonly FrameLoop loop;

    public Host(HostOptions? options = null)
    {
        Options = options ?? new HostOptions();
        var run = Run.Begin();
        run.Set(this);
        loop = Run.Get<FrameLoop>();
        loop.HandleInput = Run.Get<InputStep>().Run;
        if (Options.Stepped)
        {
            var clock = Run.Get<Clock.State>();
            clock.Stepped = true;
            clock.Zone = TimeZoneInfo.Utc;
            Dice.Seed(1);
        }
        Run.Get<SettingsStore.State>().Open(Options.DataFolder);
        SynchronizationContext.SetSynchronizationContext(loop.Context);
    }

    public HostOptions Options { get; }

    /// Runs exactly one frame of any length.
    public void Step(double seconds = 1 / 60d)
    {
        var clock = Run.Get<Clock.State>();
        clock.SteppedSeconds += seconds;
        clock.SteppedUtc += TimeSpan.FromSeconds(seconds);
        loop.Step(seconds);
    }

    /// Steps until the condition holds; fails when it does not within the game seconds given.
    public void Until(Func<bool> condition, double seconds = 60, double step = 1 / 60d)
    {
        for (var left = seconds; !condition(); left -= step)
        {
            if (left <= 0) throw new TimeoutException($"It did not happen within {seconds} seconds");
            Step(step);
        }
    }

    public void Dispose()
    {
        SettingsStore.Save();
        SynchronizationContext.SetSynchronizationContext(before);
        Run.Begin();
    }
}
