using System.Collections;

namespace Fennoway.Engine;

/// Behaviour on a node. The hooks are called by the frame; override what is needed.
public abstract class Component
{
    bool enabled = true;

    /// The node that carries it, from before the first hook.
    public Node Node { get; internal set; } = null!;
    public bool IsAlive { get; internal set; } = true;
    /// On, and on a node that is live.
    public bool IsRunning { get; internal set; }
    internal bool IsCreated, IsStarted;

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

    /// On its first activation, inside the activating call.
    protected internal virtual void WhenCreated() { }
    protected internal virtual void WhenEnabled() { }
    /// In the frame after it was enabled first, before its first EachFrame.
    protected internal virtual void WhenStarted() { }
    protected internal virtual void EachFixedStep() { }
    protected internal virtual void EachFrame() { }
    protected internal virtual void LateInFrame() { }
    protected internal virtual void WhenDisabled() { }
    protected internal virtual void WhenDestroyed() { }
    /// The program was minimised (true) or restored.
    protected internal virtual void WhenPaused(bool paused) { }
    protected internal virtual void WhenQuitting() { }

    /// Steps run once a frame; it runs at once up to its first yield, and stops for good when the node is deactivated.
    public Routine StartRoutine(IEnumerator steps) => Run.Get<Life>().Start(this, steps);
    public void StopRoutines() => Run.Get<Life>().StopRoutines(this);

    /// A part of a screen may be named by its node or by what it does.
    public static implicit operator Node(Component part) => part.Node;

    public void Destroy() => Run.Get<Life>().DestroyLater(this);
    public void DestroyNow() => Run.Get<Life>().Destroy(this);
}
