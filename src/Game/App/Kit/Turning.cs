using System.Numerics;

namespace Fennoway.Game;

/// Turns its node for as long as it is seen.
public sealed class Turning : Component
{
    public float DegreesPerSecond { get; set; } = -360;

    protected override void EachFrame() => Node.LocalAngles += new Vector3(0, 0, DegreesPerSecond * Frame.UnscaledDelta);
}
