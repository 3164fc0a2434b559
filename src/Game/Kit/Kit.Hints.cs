namespace Fennoway.Game;

// What shows the player where to tap.
public static partial class Kit
{
    public static Image Arrow(float scale = 1) => Art("arrow", scale, Shade.Near);
    public static Image Finger(float scale = 0.9f) => Art("finger", scale, Shade.Near);
}
