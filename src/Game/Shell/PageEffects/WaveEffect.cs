using System.Numerics;

/// <summary>Travels from one point to another, once or again and again.</summary>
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

    /// <summary>To where it began, in front of the others.</summary>
    public void PutBack()
    {
        if (!Node.IsAlive) return;
        Node.SetParent(startPoint);
        Node.LocalPosition = Vector3.Zero;
        Node.SetParent(endPoint);
        Node.ToFront();
    }

    /// <summary>All in seconds: one way, until the first begins, and between two.</summary>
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
