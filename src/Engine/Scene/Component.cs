using System.Collections;

namespace Fennoway.Engine;

/// <summary>Behaviour on a node. The hooks are called by the frame; override what is needed.</summary>
public abstract class Component
{
    bool enabled = true;

    /// <summary>The node that carries it, from before the first hook.</summary>
    public Node Node { get; internal set; } = null!;
    public bool IsAlive { get; internal set; } = true;
    /// <summary>On, and on a node that is live.</summary>
    public bool IsRunning { get; internal set; }
    internal bool IsCreated, IsStarted;
    internal Hooks Overrides, Listed;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            Frame.CheckThread();
            enabled = value;
            Run.Get<Life>().Refresh(this);
        }
    }

    /// <summary>On its first activation, inside the activating call.</summary>
    protected internal virtual void WhenCreated() { }
    protected internal virtual void WhenEnabled() { }
    /// <summary>In the frame after it was enabled first, before its first EachFrame.</summary>
    protected internal virtual void WhenStarted() { }
    protected internal virtual void EachFixedStep() { }
    protected internal virtual void EachFrame() { }
    protected internal virtual void LateInFrame() { }
    protected internal virtual void WhenDisabled() { }
    protected internal virtual void WhenDestroyed() { }
    /// <summary>The program was minimised (true) or restored.</summary>
    protected internal virtual void WhenPaused(bool paused) { }
    protected internal virtual void WhenQuitting() { }

    /// <summary>Runs the steps one a frame, the first inside the call. They rest while the component is disabled and stop for good when its node is
    /// deactivated.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        Frame.CheckThread();
        var routine = new Routine(this, steps);
        if (!IsAlive || !Node.IsLive)
        {
            routine.Stop();
            Log.Error($"{GetType().Name} on {Node.Name} is not live, so it cannot start a routine");
            return routine;
        }
        if (IsRunning) routine.Step();
        if (routine.IsRunning) Run.Get<Life>().Join(routine);
        return routine;
    }

    public void StopRoutines() => Run.Get<Life>().StopRoutines(this);

    /// <summary>A part of a screen may be named by its node or by what it does.</summary>
    public static implicit operator Node(Component part) => part.Node;

    /// <summary>Acts at the end of this frame.</summary>
    public void Destroy() => Run.Get<Life>().DestroyLater(this);

    /// <summary>Acts before it returns.</summary>
    public void DestroyNow()
    {
        if (!IsAlive) return;
        Frame.CheckThread();
        Run.Get<Life>().End([this]);
        Node.Forget(this);
    }
}
