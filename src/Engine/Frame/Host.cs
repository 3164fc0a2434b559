namespace Fennoway.Engine;

/// <summary>Runs the game, with or without a window: begins a run, owns the frame, answers to whoever steps it.</summary>
public sealed class Host : IDisposable
{
    /// <summary>In a longer frame a popup might be closed before it has quite come, and a clip end before what was to happen in its middle.</summary>
    const double LongestFrame = 0.1;

    readonly SynchronizationContext? before = SynchronizationContext.Current;
    readonly FrameLoop loop;
    readonly FolderHold? hold;

    public Host(HostOptions? options = null)
    {
        Options = options ?? new HostOptions();
        if (Options is { Stepped: false, DataFolder: { } folder }) hold = new FolderHold(folder);
        var run = Run.Begin();
        run.Set(this);
        loop = Run.Get<FrameLoop>();
        loop.HandleInput = Run.Get<InputStep>().Run;
        loop.Draw = Renderer.DrawFrame;
        if (Options.Stepped)
        {
            var clock = Run.Get<Clock.State>();
            clock.Stepped = true;
            clock.Zone = TimeZoneInfo.Utc;
            Dice.Seed(1);
        }
        else loop.Longest = LongestFrame;
        OpenFiles(Options.DataFolder);
        Device.KeepVendorId(Options.Stepped ? Guid.Empty : Guid.NewGuid());
        loop.UseContext();
    }

    void OpenFiles(string? folder)
    {
        Run.Get<DataFolder.State>().Given = folder;
        if (folder != null && CanKeep && !Options.Stepped) Run.Get<Log.State>().File = new LogFile(Path.Combine(folder, "log.txt"));
        // Another user's files are left alone. A disk that is only full may have room again later.
        var disk = hold?.Refusal is UnauthorizedAccessException reason ? new ClosedDisk(reason) : Options.Disk;
        Run.Get<SettingsStore.State>().Open(folder, disk);
        Run.Get<SecretStore.State>().Open(folder, disk);
    }

    public HostOptions Options { get; }
    /// <summary>False where the player's folder cannot be held. The first save that fails tells it.</summary>
    public bool CanKeep => hold?.Refusal == null;
    /// <summary>The game has quit; no more frames are wanted.</summary>
    public bool IsOver => Run.Get<App.State>().IsOver;
    /// <summary>How much other threads still do for the game: calls on the line, answers being read.</summary>
    public int WorkElsewhere => loop.Joined.Count(static work => !work.IsCompleted);

    /// <summary>Runs exactly one frame of any length. While the program is minimised, only the clock goes on. Where that goes by itself, game time
    /// hardly moves while the program stands still, because the device sleeps or is busy.</summary>
    public void Step(double seconds = 1 / 60d)
    {
        Run.Get<Clock.State>().Step(seconds);
        if (App.IsPaused) return;
        loop.Step(seconds);
        Run.Get<SettingsStore.State>().SaveFromTimeToTime(Clock.RealSeconds);
        // They are written at each change, but may have found the disk full.
        Run.Get<SecretStore.State>().SaveFromTimeToTime(Clock.RealSeconds);
        if (Run.Get<App.State>().WantsToQuit) App.TryQuit();
    }

    /// <summary>Steps until the condition holds; fails when it does not within the game seconds given.</summary>
    public void Until(Func<bool> condition, double seconds = 60, double step = 1 / 60d)
    {
        for (var left = seconds; !condition(); left -= step)
        {
            if (left <= 0) throw new TimeoutException($"It did not happen within {seconds} seconds");
            Step(step);
        }
    }

    /// <summary>The window was minimised (true) or restored.</summary>
    public void Pause(bool paused) => App.Pause(paused);
    /// <summary>The window came to the front (true) or lost the keyboard to another.</summary>
    public void Focus(bool focused) => App.Focus(focused);

    /// <summary>The window is to be closed: pause, the question, the end. False when the game stays open.</summary>
    public bool Close()
    {
        App.Pause(true);
        if (App.TryQuit()) return true;
        App.Pause(false);
        return false;
    }

    public void Dispose()
    {
        SettingsStore.Save();
        Run.Get<DataFolder.State>().Drop();
        Run.Get<Log.State>().File?.Dispose();
        hold?.Dispose();
        SynchronizationContext.SetSynchronizationContext(before);
        Renderer.Close();
        Run.Begin();
    }
}
