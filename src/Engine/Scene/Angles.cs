using System.Numerics;

namespace Fennoway.Engine;

static class Angles
{
    const float Degree = MathF.PI / 180;

    public static Quaternion Turn(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Degree, degrees.X * Degree, degrees.Z * Degree);

    public static Vector3 Of(Quaternion q)
    {
        var sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float x, y, z;
        if (MathF.Abs(sinX) > 0.99999f) // straight up or down: one turn left of the other two
            (x, y, z) = (MathF.CopySign(MathF.PI / 2, sinX), 2 * MathF.Atan2(q.Y, q.W), 0);
        else
            (x, y, z) = (MathF.Asin(sinX), MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)),
                MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)));
        return new Vector3(Round(x), Round(y), Round(z));
    }

    /// <summary>The same turn, none of its parts beyond half a circle.</summary>
    public static Vector3 Shorter(Vector3 degrees) => degrees - 360 * Vector3.Round(degrees / 360);

    static float Round(float radians) => (radians / Degree % 360 + 360) % 360;
}
