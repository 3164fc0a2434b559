namespace Fennoway.Engine;

/// <summary>Calls the hooks of components in the promised order.</summary>
sealed class Life
{
    readonly Queue<Component> starting = new();
    readonly HookList steps = new(Hooks.EachFixedStep, static c => c.EachFixedStep());
    readonly HookList each = new(Hooks.EachFrame, static c => c.EachFrame());
    readonly HookList late = new(Hooks.LateInFrame, static c => c.LateInFrame());
    readonly Dictionary<Type, Hooks> overrides = [];
    readonly List<Routine> routines = [];
    readonly List<object> destroying = [];

    /// <summary>Creates, runs or stops a component after its own switch or its node's changed.</summary>
    public void Refresh(Component c)
    {
        if (c.IsAlive && c.Node.IsLive && !c.IsCreated)
        {
            c.IsCreated = true;
            FrameLoop.Guard(c.WhenCreated);
        }
        // Asked again after the hook, which may have switched anything.
        var shouldRun = c.IsAlive && c.Enabled && c.Node.IsLive;
        if (shouldRun == c.IsRunning) return;
        c.IsRunning = shouldRun;
        if (shouldRun) Join(c);
        FrameLoop.Guard(shouldRun ? c.WhenEnabled : c.WhenDisabled);
    }

    /// <summary>Those of a tree that was switched on or off. Its routines end with it.</summary>
    public void Refresh(List<Component> tree)
    {
        foreach (var routine in routines)
            if (!routine.Owner.Node.IsLive) routine.Stop();
        foreach (var c in tree) Refresh(c);
    }

    void Join(Component c)
    {
        if (!c.IsStarted) starting.Enqueue(c);
        if (!overrides.TryGetValue(c.GetType(), out var hooks)) overrides[c.GetType()] = hooks = HooksOf.Type(c.GetType());
        c.Overrides = hooks;
        steps.Join(c);
        each.Join(c);
        late.Join(c);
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

    public void FixedStep() => steps.Call();
    public void EachFrame() => each.Call();
    public void LateInFrame() => late.Call();

    public void Join(Routine routine) => routines.Add(routine);

    public void StopRoutines(Component owner)
    {
        foreach (var r in routines)
            if (r.Owner == owner) r.Stop();
    }

    public void StepRoutines()
    {
        for (int i = 0, count = routines.Count; i < count; i++)
            if (routines[i].IsDue) routines[i].Step();
        routines.RemoveAll(static r => !r.IsRunning);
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
            else ((Component)destroying[i]).DestroyNow();
        destroying.Clear();
    }

    /// <summary>The last hooks of components whose end has come.</summary>
    public void End(List<Component> ending)
    {
        foreach (var c in ending) c.IsAlive = false;
        foreach (var routine in routines)
            if (!routine.Owner.IsAlive) routine.Stop();
        foreach (var c in ending) Refresh(c);
        foreach (var c in ending)
            if (c.IsCreated) FrameLoop.Guard(c.WhenDestroyed);
    }
}
