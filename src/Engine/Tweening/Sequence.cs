namespace Fennoway.Engine;

/// <summary>Tweens, pauses and calls one after another or side by side.</summary>
public sealed class Sequence : Tween
{
    /// <summary>At the same moment ends come first, so that the next tween starts from their end values.</summary>
    enum Kind { End, Start, Call }
    readonly record struct Moment(double At, Kind Kind, int Number, Tween? Tween, Action? Call);

    static readonly Comparison<Moment> Order = static (a, b) =>
        a.At != b.At ? a.At.CompareTo(b.At)
        : a.Kind == Kind.End != (b.Kind == Kind.End) ? a.Kind.CompareTo(b.Kind)
        : a.Number.CompareTo(b.Number);

    readonly List<Moment> moments = [];
    readonly List<(double At, Tween Tween)> moving = [];
    double lastStart;
    bool isSorted;
    /// <summary>The round, the time, and how many moments of the round lie behind.</summary>
    int round, passed;
    double last;

    public Sequence(Node? target = null) : base(0, null, null, target) => With(Ease.Linear);

    public Sequence Append(Tween tween) => InsertAt(Span, tween);
    /// <summary>Beside the last that was added.</summary>
    public Sequence Join(Tween tween) => InsertAt(lastStart, tween);
    public Sequence Insert(float at, Tween tween) => InsertAt(at, tween);
    public Sequence Pause(float seconds) { lastStart = Span; Span += seconds; return this; }
    public Sequence Call(Action call) => AddCall(Span, call);
    public Sequence CallAt(float at, Action call) => AddCall(at, call);

    Sequence InsertAt(double at, Tween tween)
    {
        var end = at + tween.Length;
        tween.IsInside = true;
        Add(new Moment(at, Kind.Start, moments.Count, tween, null));
        if (end > at) Add(new Moment(end, Kind.End, moments.Count, tween, null));
        lastStart = at;
        Span = Math.Max(Span, end);
        return this;
    }

    Sequence AddCall(double at, Action call)
    {
        Add(new Moment(at, Kind.Call, moments.Count, null, call));
        Span = Math.Max(Span, at);
        return this;
    }

    void Add(Moment moment)
    {
        moments.Add(moment);
        isSorted = false;
    }

    protected override void Move(double time)
    {
        if (!isSorted) moments.Sort(Order);
        isSorted = true;
        var isLater = time >= last;
        last = time;
        var (to, at) = RoundAt(time);
        while (round != to && IsRunning)
        {
            Play(isLater ? Span : 0, isLater);
            round += isLater ? 1 : -1;
            if (!IsBackAndForth) ResetParts(toEnd: !isLater);
        }
        Play(at, isLater);
    }

    /// <summary>Within the round, to so many seconds from its beginning.</summary>
    void Play(double at, bool isLater)
    {
        var goesBack = GoesBack(round);
        var place = goesBack ? Span - at : at;
        if (Ease != Ease.Linear && double.IsFinite(Span)) place = Span * Math.Clamp(Eased((float)(place / Span)), 0, 1);
        if (isLater != goesBack) Rise(place);
        else Fall(place);
    }

    void Rise(double place)
    {
        while (IsRunning && passed < moments.Count && moments[passed].At <= place) Cross(moments[passed++], Kind.Start, Kind.End);
        MoveParts(place);
    }

    void Fall(double place)
    {
        while (IsRunning && passed > 0 && moments[passed - 1].At >= place) Cross(moments[--passed], Kind.End, Kind.Start);
        MoveParts(place);
    }

    void MoveParts(double place)
    {
        for (var i = 0; i < moving.Count && IsRunning; i++) moving[i].Tween.Seek(place - moving[i].At);
    }

    void Cross(Moment moment, Kind entry, Kind exit)
    {
        if (moment.Tween is not { } tween)
        {
            FrameLoop.Guard(moment.Call);
            return;
        }
        var isRising = exit == Kind.End;
        if (moment.Kind == entry && tween.Length > 0)
        {
            moving.Add((isRising ? moment.At : moment.At - tween.Length, tween));
            tween.Seek(isRising ? 0 : tween.Length);
            return;
        }
        moving.RemoveAll(m => m.Tween == tween);
        tween.Seek(isRising ? tween.Length : 0);
        tween.Arrive();
    }

    internal override void Reset(bool toEnd)
    {
        round = toEnd && !IsEndless ? Rounds - 1 : 0;
        last = toEnd ? Span * Rounds : 0;
        ResetParts(toEnd && !GoesBack(round));
    }

    /// <summary>In their order to the end, against it to the beginning: the outermost values stay.</summary>
    void ResetParts(bool toEnd)
    {
        moving.Clear();
        passed = toEnd ? moments.Count : 0;
        for (var i = 0; i < moments.Count; i++)
        {
            var moment = moments[toEnd ? i : ^(i + 1)];
            if (moment.Kind == Kind.Start) moment.Tween!.Reset(toEnd);
        }
    }

    protected override void EndParts()
    {
        foreach (var moment in moments)
            if (moment.Kind == Kind.Start) moment.Tween!.Kill();
    }
}
