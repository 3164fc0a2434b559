using System.Collections;

namespace Fennoway.Engine;

/// Calls the hooks of components in the promised order.
sealed class Life
{
    readonly Queue<Component> starting = new();
    readonly List<Component?> each = [], late = [], steps = [];
    readonly List<Routine> routines = [];
    readonly List<object> destroying = [];
    static readonly Dictionary<(Type, string), bool> Overrides = [];

    /// Runs or stops a component after its own switch or its node's changed.
    public void Refresh(Component c)
    {
        var shouldRun = c.IsAlive && c.Enabled && c.Node.IsLive;
        if (c.IsAlive && c.Node.IsLive && !c.IsCreated)
        {
            c.IsCreated = true;
            FrameLoop.Guard(c.WhenCreated);
            shouldRun = c.IsAlive && c.Enabled && c.Node.IsLive;
        }
        if (shouldRun == c.IsRunning) return;
        c.IsRunning = shouldRun;
        if (shouldRun)
        {
            if (!c.IsStarted) starting.Enqueue(c);
            Join(each, c, nameof(Component.EachFrame));
            Join(late, c, nameof(Component.LateInFrame));
            Join(steps, c, nameof(Component.EachFixedStep));
            FrameLoop.Guard(c.WhenEnabled);
        }
        else
        {
            Leave(each, c);
            Leave(late, c);
            Leave(steps, c);
            FrameLoop.Guard(c.WhenDisabled);
        }
    }

    static void Join(List<Component?> list, Component c, string hook)
    {
        var key = (c.GetType(), hook);
        if (!Overrides.TryGetValue(key, out var does))
            Overrides[key] = does = c.GetType().GetMethod(hook, System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.Public
                | System.Reflection.BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
        if (does) list.Add(c);
    }

    /// Leaves a gap, so that a list can be left while it is walked.
    static void Leave(List<Component?> list, Component c)
    {
        var at = list.IndexOf(c);
        if (at >= 0) list[at] = null;
    }

    public void StartComponents()
    {
        while (starting.TryDequeue(out var c))
        {
            if (!c.IsRunning || c.IsStarted) continue;
            c.IsStarted = true;
            FrameLoop.Guard(c.WhenStarted);
        }
    }

    public void FixedStep() => Call(steps, static c => c.EachFixedStep());
    public void EachFrame() => Call(each, static c => c.EachFrame());
    public void LateInFrame() => Call(late, static c => c.LateInFrame());

    static void Call(List<Component?> list, Action<Component> hook)
    {
        var gaps = false;
        for (int i = 0, count = list.Count; i < count; i++)
        {
            if (list[i] is not { } c) { gaps = true; continue; }
            if (!c.IsStarted) continue;
            try { hook(c); }
            catch (Exception e) { Log.Exception(e); }
        }
        if (gaps) list.RemoveAll(static c => c == null);
    }

    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.IsRunning) { routine.Stop(); Log.Error($"{owner.GetType().Name} is not running, so it cannot start a routine"); return routine; }
        Step(routine);
        if (routine.IsRunning) routines.Add(routine);
        return routine;
    }

    public void StopRoutines(Component owner)
    {
        foreach (var r in routines)
            if (r.Owner == owner) r.Stop();
    }

    public void StepRoutines()
    {
        for (int i = 0, count = routines.Count; i < count; i++)
            if (routines[i].IsRunning) Step(routines[i]);
        routines.RemoveAll(static r => !r.IsRunning);
    }

    static void Step(Routine routine)
    {
        try { routine.Step(); }
        catch (Exception e) { routine.Stop(); Log.Exception(e); }
    }

    public void DestroyLater(object what)
    {
        Frame.CheckThread();
        destroying.Add(what);
    }

    public void DestroyWaiting()
    {
        for (var i = 0; i < destroying.Count; i++)
            if (destroying[i] is Node node) node.DestroyNow();
            else Destroy((Component)destroying[i]);
        destroying.Clear();
    }

    public void Destroy(Component c)
    {
        if (!c.IsAlive) return;
        Stop(c);
        c.Node.Forget(c);
    }

    /// The last hooks of a component.
    public void Stop(Component c)
    {
        if (!c.IsAlive) return;
        StopRoutines(c);
        c.IsAlive = false;
        Refresh(c);
        if (c.IsCreated) FrameLoop.Guard(c.WhenDestroyed);
    }
}
