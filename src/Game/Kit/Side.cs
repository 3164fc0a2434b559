using System.Numerics;

namespace Fennoway.Game;

/// <summary>The sides and corners that a place can be counted from.</summary>
public static class Side
{
    public static readonly Vector2
        UpperLeft = new(0, 1), Top = new(0.5f, 1), UpperRight = new(1, 1),
        Left = new(0, 0.5f), Middle = new(0.5f, 0.5f), Right = new(1, 0.5f),
        LowerLeft = new(0, 0), Bottom = new(0.5f, 0), LowerRight = new(1, 0);
}
