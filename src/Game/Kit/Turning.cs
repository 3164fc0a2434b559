using System.Numerics;

namespace Fennoway.Game;

/// Turns its node for as long as it is seen, dot by dot.
public sealed class Turning : Component
{
    public float Step { get; set; } = -45;
    public float StepsPerSecond { get; set; } = 10;

    protected override void EachFrame()
    {
        var angle = Step * (int)(Frame.UnscaledTime * StepsPerSecond % (360 / MathF.Abs(Step)));
        Node.LocalTurn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle * MathF.PI / 180);
    }
}
