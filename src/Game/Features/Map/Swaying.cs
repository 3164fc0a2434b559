using System.Numerics;

namespace Fennoway.Game;

/// <summary>Moves its node a little whenever the wind blows.</summary>
public sealed class Swaying : Component
{
    const float Degrees = 2, Gust = 2.6f, Calm = 2.6f;

    protected override void EachFrame()
    {
        var share = (float)(Frame.Time % (Gust + Calm)) / Gust;
        // Exactly upright when it is calm: what is turned by a trace is drawn as if it were turned.
        var angle = share < 1 ? Degrees * MathF.Sin(share * MathF.Tau) * MathF.Sin(share * MathF.PI) : 0;
        if (Node.LocalAngles.Z != angle) Node.LocalAngles = new Vector3(0, 0, angle);
    }
}
