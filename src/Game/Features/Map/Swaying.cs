using System.Numerics;

namespace Fennoway.Game;

/// Moves its node a little in the wind.
public sealed class Swaying : Component
{
    const float Degrees = 1.6f, Seconds = 2.6f;

    protected override void EachFrame() =>
        Node.LocalAngles = new Vector3(0, 0, Degrees * MathF.Sin((float)(Frame.Time % Seconds) * MathF.Tau / Seconds));
}
