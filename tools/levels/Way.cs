namespace Fennoway.Levels;

/// <summary>Steps to the four sides.</summary>
static class Way
{
    public const int Up = 0, Right = 1, Down = 2, Left = 3;

    public static (int Right, int Up) Of(int direction) => direction switch
    {
        Up => (0, 1),
        Right => (1, 0),
        Down => (0, -1),
        _ => (-1, 0),
    };
}
