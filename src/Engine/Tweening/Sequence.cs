namespace Fennoway.Engine;

/// Tweens, pauses and calls one after another or side by side.
public sealed class Sequence : Tween
{
    readonly List<(float At, Tween? Tween, Action? Call)> parts = [];
    float lastStart, reached = -1;
    int lastRound;

    public Sequence(Node? target = null) : base(0, null, null, target) { }

    public Sequence Append(Tween tween) => Insert(Seconds, tween);
    /// Beside the last that was added.
    public Sequence Join(Tween tween) => Insert(lastStart, tween);
    public Sequence Pause(float seconds) { lastStart = Seconds; Seconds += seconds; return this; }
    public Sequence Call(Action call) => CallAt(Seconds, call);
    public Sequence CallAt(float at, Action call) { parts.Add((at, null, call)); Seconds = Math.Max(Seconds, at); return this; }

    public Sequence Insert(float at, Tween tween)
    {
        tween.IsInside = true;
        parts.Add((at, tween, null));
        lastStart = at;
        Seconds = Math.Max(Seconds, at + tween.Length);
        return this;
    }

    protected override void Move(int round, float share)
    {
        if (round != lastRound) (lastRound, reached) = (round, -1);
        var now = share * Seconds;
        foreach (var (at, tween, call) in parts.OrderBy(p => p.At))
        {
            if (at > now) break;
            if (tween != null) { if (reached < at + tween.Length) tween.Seek(now - at); }
            else if (reached < at) call!();
        }
        reached = now;
    }
}
