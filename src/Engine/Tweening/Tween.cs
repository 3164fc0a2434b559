using System.Runtime.CompilerServices;

namespace Fennoway.Engine;

/// <summary>A value on its way. It runs from its making on; await it for its end.</summary>
public class Tween
{
    /// <summary>So many seconds of rounding must not cost a frame.</summary>
    const double Noise = 1e-6;

    readonly Action? begin;
    readonly Action<float>? apply;
    readonly int madeIn;
    List<TaskCompletionSource>? waiters;
    Action? onStart, onComplete, onEnd;
    float overshoot = Easing.Overshoot;
    double elapsed, delay;
    bool hasBegun, isPaused;

    /// <summary>Begin reads the start value when the tween starts; apply takes the eased share of the way.</summary>
    public Tween(float seconds, Action? begin, Action<float>? apply, Node? target = null)
    {
        Span = seconds;
        (this.begin, this.apply, Target) = (begin, apply, target);
        madeIn = Frame.Number;
        Run.Get<TweenLoop>().Join(this);
    }

    /// <summary>A number from one value to another.</summary>
    public static Tween Number(float from, float to, float seconds, Action<float> set, Ease ease = Ease.OutQuad) =>
        new Tween(seconds, null, t => set(from + (to - from) * t)).With(ease);

    /// <summary>Of one round.</summary>
    public float Seconds => (float)Span;
    /// <summary>It ends with the node.</summary>
    public Node? Target { get; }
    public object? Id { get; private set; }
    public bool IsRunning => !HasEnded && Target is not { IsAlive: false };
    /// <summary>Its waiters have gone on. One whose node was destroyed ends with the next frame.</summary>
    internal bool HasEnded { get; private set; }
    internal bool IsUnscaled { get; private set; }
    /// <summary>Part of a sequence, which moves it.</summary>
    internal bool IsInside { get; set; }

    /// <summary>Seconds of one round.</summary>
    protected double Span { get; set; }
    protected Ease Ease { get; private set; }
    protected int Rounds { get; private set; } = 1;
    protected bool IsBackAndForth { get; private set; }
    protected bool IsEndless => Rounds < 0;
    /// <summary>With its delay and all rounds.</summary>
    internal double Length => IsEndless ? double.PositiveInfinity : delay + Span * Rounds;

    public Tween With(Ease kind, float over = Easing.Overshoot) { (Ease, overshoot) = (kind, over); return this; }
    /// <summary>A number or a text; several may share it.</summary>
    public Tween Named(object id) { Id = id; return this; }
    public Tween After(float seconds) { delay = seconds; return this; }
    /// <summary>Below zero: without end.</summary>
    public Tween Loop(int times = -1, bool backAndForth = false) { (Rounds, IsBackAndForth) = (times == 0 ? 1 : times, backAndForth); return this; }
    /// <summary>On real time, also while the game stands still.</summary>
    public Tween Unscaled() { IsUnscaled = true; return this; }
    public Tween OnStart(Action call) { onStart += call; return this; }
    public Tween OnComplete(Action call) { onComplete += call; return this; }
    /// <summary>However it ends.</summary>
    public Tween OnEnd(Action call) { onEnd += call; return this; }
    public void Pause() => isPaused = true;
    public void Resume() => isPaused = false;

    /// <summary>Here and below, an id is what the tween was named, or the node that it moves.</summary>
    public static bool IsActive(object id) => Run.Get<TweenLoop>().Of(id).Count > 0;
    public static void Kill(object id) { foreach (var t in Run.Get<TweenLoop>().Of(id)) t.Kill(); }
    public static void Complete(object id) { foreach (var t in Run.Get<TweenLoop>().Of(id)) t.Complete(); }

    /// <summary>Stops it where it is. Its waiters go on.</summary>
    public void Kill()
    {
        if (HasEnded) return;
        HasEnded = true;
        EndParts();
        FrameLoop.Guard(onEnd);
        Release();
    }

    /// <summary>End values, callbacks and waiters, all inside the call. One without end just ends.</summary>
    public void Complete()
    {
        if (IsRunning && double.IsFinite(Length))
        {
            Seek(Length);
            Arrive();
        }
        Kill();
    }

    /// <summary>In the frame that made it, it only takes its place: what is seen then is its start, and it runs exactly as long as it says.</summary>
    internal void Advance(int frame, double delta)
    {
        if (isPaused) return;
        if (madeIn == frame)
        {
            Seek(0);
            return;
        }
        elapsed += delta;
        var isOver = elapsed + Noise >= Length;
        Seek(isOver ? Length : elapsed);
        if (!isOver) return;
        Arrive();
        Kill();
    }

    /// <summary>Puts the value where it is at that time.</summary>
    internal void Seek(double time)
    {
        if (!IsRunning) return;
        if (!hasBegun)
        {
            if (time < delay) return;
            hasBegun = true;
            begin?.Invoke();
            FrameLoop.Guard(onStart);
        }
        Move(Math.Max(0, time - delay));
    }

    /// <summary>Silently to its first or its last moment, when the sequence around it begins another round.</summary>
    internal virtual void Reset(bool toEnd)
    {
        if (hasBegun && IsRunning) Move(toEnd ? Length - delay : 0);
    }

    protected virtual void Move(double time)
    {
        var (round, at) = RoundAt(time);
        var share = Span > 0 ? (float)(at / Span) : 1;
        apply?.Invoke(Eased(GoesBack(round) ? 1 - share : share));
    }

    protected float Eased(float share) => Easing.Of(Ease, share, overshoot);
    protected bool GoesBack(int round) => IsBackAndForth && round % 2 == 1;

    /// <summary>Which round it is at that time, and how many seconds of it have gone.</summary>
    protected (int Round, double At) RoundAt(double time)
    {
        if (Span <= 0) return (IsEndless ? 0 : Rounds - 1, 0);
        if (double.IsInfinity(Span)) return (0, time); // a part of it has no end
        var round = (int)Math.Min(time / Span, IsEndless ? int.MaxValue : Rounds - 1);
        var at = time - round * Span;
        return (round, at + Noise > Span ? Span : at);
    }

    /// <summary>One way through is done: its own end, or once in each round of the sequence around it.</summary>
    internal void Arrive()
    {
        if (!IsRunning) return;
        FrameLoop.Guard(onComplete);
        Release();
    }

    protected virtual void EndParts() { }

    /// <summary>Each waiter has its own source, so that all of them go on inside the call.</summary>
    void Release()
    {
        if (waiters is not { } waiting) return;
        waiters = null;
        foreach (var w in waiting) w.TrySetResult();
    }

    public Task Task
    {
        get
        {
            if (!IsRunning) return Task.CompletedTask;
            var waiter = new TaskCompletionSource();
            (waiters ??= []).Add(waiter);
            return waiter.Task;
        }
    }
}

public static class TweenAwait
{
    /// <summary>One that is over or was never made lets its waiter go on at once.</summary>
    public static TaskAwaiter GetAwaiter(this Tween? tween) => (tween?.Task ?? Task.CompletedTask).GetAwaiter();
}
