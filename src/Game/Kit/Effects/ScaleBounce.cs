using System.Numerics;

namespace Utility;

/// <summary>Wobbles again and again, to be noticed.</summary>
public sealed class ScaleBounce : Component
{
    public float[] scaleDeltas { get; set; } = [0.9f, 1.1f, 0.9f, 1.1f, 1];
    /// <summary>Seconds for each of them, and from one round to the next.</summary>
    public float stepDuration { get; set; } = 0.15f;
    public float loopDuration { get; set; } = 1;
    public bool triggeredOnEnable { get; set; }

    protected override void WhenEnabled()
    {
        Stop();
        if (triggeredOnEnable) Play();
    }

    protected override void WhenDisabled() => Stop();

    public void Play()
    {
        Tween.Complete(this);
        var bounce = new Sequence(Node);
        foreach (var delta in scaleDeltas) bounce.Append(Node.ScaleTo(delta, stepDuration));
        bounce.Pause(MathF.Max(loopDuration - stepDuration * scaleDeltas.Length, 0));
        bounce.Named(this).Loop().OnStart(() => Node.LocalScale = Vector3.One);
    }

    public void Stop()
    {
        Tween.Kill(this);
        Node.LocalScale = Vector3.One;
    }
}
