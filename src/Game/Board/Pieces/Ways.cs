using System.Numerics;

namespace Tessaro;

/// How the four directions look on the board.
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

    /// The axis about which a piece tips that is bumped that way.
    public static Vector3 Tilt(this Direction direction)
    {
        var step = direction.Step();
        return new Vector3(step.Y, step.X, 0);
    }

    /// Turns what is drawn pointing up, by the number that a model keeps.
    public static Vector3 Turn(int direction) => new(0, 0, -90 * Math.Clamp(direction, 0, 3));
}
