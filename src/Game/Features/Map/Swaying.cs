using System.Numerics;

namespace Fennoway.Game;

/// <summary>Moves its node a little whenever the wind blows.</summary>
public sealed class Swaying : Component
{
    const float Degrees = 2, Gust = 2.6f, Calm = 2.6f;

    protected override void EachFrame()
    {
        var share = Math.Min((float)(Frame.Time % (Gust + Calm)) / Gust, 1);
        var angle = Degrees * MathF.Sin(share * MathF.Tau) * MathF.Sin(share * MathF.PI);
        if (Node.LocalAngles.Z != angle) Node.LocalAngles = new Vector3(0, 0, angle);
    }
}
