using System.Numerics;

namespace Fennoway.Game;

/// <summary>Floats up and down for as long as it is seen.</summary>
public sealed class BalloonTweenHandler : Component
{
    Tween? tweener;

    public float y { get; set; } = 0.2f;
    public float duration { get; set; } = 1;
    public Ease ease { get; set; } = Ease.InOutSine;

    protected override void WhenEnabled()
    {
        Node.LocalPosition = Vector3.Zero;
        tweener = Node.MoveLocalYTo(y, duration, ease).Loop(backAndForth: true);
    }

    protected override void WhenDisabled() => tweener?.Kill();
}
