namespace Tessaro;

public enum Direction
{
    UP,
    RIGHT,
    DOWN,
    LEFT,
}
