using System.Numerics;

namespace Tessaro;

/// <summary>How the four directions look on the board.</summary>
static class Ways
{
    public static Vector3 Step(this Direction direction) => direction switch
    {
        Direction.UP => Vector3.UnitY,
        Direction.RIGHT => Vector3.UnitX,
        Direction.DOWN => -Vector3.UnitY,
        Direction.LEFT => -Vector3.UnitX,
        _ => Vector3.Zero,
    };

    /// <summary>The axis about which a piece tips that is bumped that way.</summary>
    public static Vector3 Tilt(this Direction direction)
    {
        var step = direction.Step();
        return new Vector3(step.Y, step.X, 0);
    }

    /// <summary>Turns what is drawn pointing up, by the number that a model keeps.</summary>
    public static Vector3 Turn(int direction) => new(0, 0, -90 * Math.Clamp(direction, 0, 3));
}
