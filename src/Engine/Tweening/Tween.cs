using System.Runtime.CompilerServices;

namespace Fennoway.Engine;

/// A value on its way. It runs from its making on; await it for its end.
public class Tween
{
    readonly Action? begin;
    readonly Action<float>? apply;
    readonly List<TaskCompletionSource> waiters = [];
    Action? onStart, onComplete, onKill;
    Ease ease;
    float overshoot = Easing.Overshoot, delay, elapsed;
    int loops = 1;
    bool backAndForth, started, paused;

    /// Begin reads the start value when the tween starts; apply takes the eased share of the way.
    public Tween(float seconds, Action? begin, Action<float>? apply, Node? target = null)
    {
        Seconds = seconds;
        (this.begin, this.apply, Target) = (begin, apply, target);
        Run.Get<TweenLoop>().Join(this);
    }

    /// A number from one value to another.
    public static Tween Number(float from, float to, float seconds, Action<float> set, Ease ease = Ease.OutQuad) =>
        new Tween(seconds, null, t => set(from + (to - from) * t)).With(ease);

    public float Seconds { get; protected set; }
    public Node? Target { get; }
    public object? Id { get; private set; }
    public bool IsRunning { get; private set; } = true;
    internal bool IsUnscaled { get; private set; }
    /// Part of a sequence, which moves it.
    internal bool IsInside { get; set; }
    internal float Length => loops < 0 ? float.PositiveInfinity : delay + Seconds * loops;

    public Tween With(Ease kind, float over = Easing.Overshoot) { (ease, overshoot) = (kind, over); return this; }
    /// A number or a text; several may share it.
    public Tween Named(object id) { Id = id; return this; }
    public Tween After(float seconds) { delay = seconds; return this; }
    /// Below zero: without end.
    public Tween Loop(int times = -1, bool backAndForth = false) { (loops, this.backAndForth) = (times, backAndForth); return this; }
    /// On real time, also while the game stands still.
    public Tween Unscaled() { IsUnscaled = true; return this; }
    public Tween OnStart(Action call) { onStart += call; return this; }
    public Tween OnComplete(Action call) { onComplete += call; return this; }
    /// However it ends.
    public Tween OnEnd(Action call) { onKill += call; return this; }
    public void Pause() => paused = true;
    public void Resume() => paused = false;

    public static bool IsActive(object id) => Run.Get<TweenLoop>().Of(id).Any();
    public static void Kill(object id) { foreach (var t in Run.Get<TweenLoop>().Of(id).ToArray()) t.Kill(); }
    public static void Complete(object id) { foreach (var t in Run.Get<TweenLoop>().Of(id).ToArray()) t.Complete(); }

    /// Stops it where it is. Its waiters go on.
    public void Kill()
    {
        if (IsRunning) End();
    }

    /// End values, callbacks and waiters, all inside the call.
    public void Complete()
    {
        if (!IsRunning) return;
        if (loops > 0)
        {
            Seek(Length);
            onComplete?.Invoke();
        }
        End();
    }

    internal void Advance(float delta)
    {
        if (paused) return;
        elapsed += delta;
        Seek(elapsed);
        if (!IsRunning || elapsed < Length) return;
        onComplete?.Invoke();
        End();
    }

    /// Puts the value where it is at that time.
    internal void Seek(float time)
    {
        if (time < delay) return;
        if (!started)
        {
            started = true;
            begin?.Invoke();
            onStart?.Invoke();
        }
        var rounds = Seconds <= 0 ? loops < 0 ? 1 : loops : (time - delay) / Seconds;
        if (loops > 0) rounds = Math.Min(rounds, loops);
        var round = (int)MathF.Min(MathF.Floor(rounds), loops < 0 ? int.MaxValue : loops - 1);
        var share = rounds - round;
        Move(round, backAndForth && round % 2 == 1 ? 1 - share : share);
    }

    protected virtual void Move(int round, float share) => apply?.Invoke(Easing.Of(ease, share, overshoot));

    void End()
    {
        IsRunning = false;
        onKill?.Invoke();
        var waiting = waiters.ToArray();
        waiters.Clear();
        foreach (var w in waiting) w.TrySetResult();
    }

    /// Each waiter has its own, so that all resume inside the ending call.
    public Task Task
    {
        get
        {
            if (!IsRunning) return Task.CompletedTask;
            var waiter = new TaskCompletionSource();
            waiters.Add(waiter);
            return waiter.Task;
        }
    }

    public TaskAwaiter GetAwaiter() => Task.GetAwaiter();
}
