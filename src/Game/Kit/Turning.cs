using System.Numerics;

namespace Fennoway.Game;

/// <summary>Turns its picture for as long as it is seen, dot by dot. It fades in, so that a short wait shows none.</summary>
public sealed class Turning : Component
{
    public float Step { get; set; } = -45;
    public float StepsPerSecond { get; set; } = 10;

    protected override void WhenEnabled()
    {
        var ring = Node.Get<Image>()!;
        Tween.Kill(Node);
        ring.Color = ring.Color.Fade(0);
        ring.FadeTo(1, 0.3f, Ease.InQuad).Unscaled();
    }

    protected override void EachFrame()
    {
        var angle = Step * (int)(Frame.UnscaledTime * StepsPerSecond % (360 / MathF.Abs(Step)));
        Node.LocalTurn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle * MathF.PI / 180);
    }
}
