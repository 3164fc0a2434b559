using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Brings a node's rectangle onto the flat picture. What is tilted about x or y is slightly foreshortened;
/// mere depth changes nothing but the order, so a piece that sinks stays where it is.</summary>
static class Projection
{
    /// <summary>How far the viewer is from a tilted thing, in units. Nearer would look steeper.</summary>
    const float Distance = 2600;

    /// <summary>A turn or tilt so small moves nothing on the screen by a tenth of a pixel.</summary>
    const float Trace = 1e-5f;

    public static bool IsTilted(in Matrix4x4 world) => MathF.Abs(world.M13) + MathF.Abs(world.M23) > Trace;

    /// <summary>From the rectangle, (0, 0) at its upper left and y down, to the world with y down.
    /// The origin is where the outermost tilted node above it stands; none for what lies flat.</summary>
    public static SKMatrix Of(Node node, Vector3? origin)
    {
        var m = node.World;
        var size = node.Size;
        float left = -node.Pivot.X * size.X, top = (1 - node.Pivot.Y) * size.Y;
        float x = m.M41 + left * m.M11 + top * m.M21, y = m.M42 + left * m.M12 + top * m.M22;
        if (origin is not { } o) return new SKMatrix(m.M11, Straight(-m.M21), x, Straight(-m.M12), m.M22, -y, 0, 0, 1);

        var z = m.M43 + left * m.M13 + top * m.M23;
        float px = m.M13 / Distance, py = -m.M23 / Distance, pw = 1 + (z - o.Z) / Distance;
        return new SKMatrix(
            m.M11 + o.X * px, -m.M21 + o.X * py, x - o.X + o.X * pw,
            -m.M12 - o.Y * px, m.M22 - o.Y * py, -y + o.Y - o.Y * pw,
            px, py, pw);
    }

    /// <summary>What has turned seldom comes back to the very last digit. With a trace of it left it would be smoothed instead of copied, less
    /// sharp and several times as slow.</summary>
    static float Straight(float skew) => MathF.Abs(skew) < Trace ? 0 : skew;
}
