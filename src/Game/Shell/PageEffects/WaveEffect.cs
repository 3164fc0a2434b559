using System.Numerics;

/// Travels from one point to another, once or again and again.
public sealed class WaveEffect : Component
{
    public Node startPoint = null!, endPoint = null!;
    public bool showOnce;

    protected override void WhenStarted()
    {
        if (showOnce) ShowOnce();
        else PutBack();
    }

    public void ShowOnce()
    {
        Node.SetParent(endPoint);
        Node.MoveLocalTo(Vector3.Zero, 3.5f, Ease.InSine);
    }

    /// To where it began, in front of the others.
    public void PutBack()
    {
        if (!Node.IsAlive) return;
        Node.SetParent(startPoint);
        Node.LocalPosition = Vector3.Zero;
        Node.SetParent(endPoint);
        Node.ToFront();
    }

    /// All in seconds: one way, until the first begins, and between two.
    public void StartEffect(float duration, float delay, float wait)
    {
        var travel = new Sequence(Node)
            .Call(PutBack)
            .Append(Node.MoveLocalTo(Vector3.Zero, duration, Ease.InSine))
            .Pause(wait);
        travel.After(delay).Loop().Named(this);
    }

    public void StopEffect() => Tween.Kill(this);
}
