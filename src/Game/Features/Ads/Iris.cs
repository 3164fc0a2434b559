using System.Numerics;

namespace Fennoway.Game;

/// <summary>The round opening through which a film is seen, with a light rim. Around it is dark.</summary>
sealed class Iris : Component
{
    /// <summary>Reaches over the corners of any screen, wherever its middle is.</summary>
    public const float Open = 1300;
    const float Rim = 10, Line = 5;

    /// <summary>From the outer to the inner one.</summary>
    Mask[] circles = [];
    float radius;

    /// <summary>What is seen through it, counted from the middle of the screen.</summary>
    public Node Stage { get; private set; } = null!;

    public static Iris Build() => new Node("Iris").Fill().Add<Iris>(iris => iris.Furnish());

    void Furnish()
    {
        var line = Circle(Color.Of("#11153A"));
        var rim = Circle(Color.Of("#FFF5E4"));
        var opening = Circle(Color.Black);
        Node.Holds(line.Holds(rim.Holds(opening.Holds(Stage = Kit.Box(0, 0)))));
        circles = [line, rim, opening];
        Radius = 0;
    }

    static Mask Circle(Color color)
    {
        var circle = Kit.Box(0, 0);
        Kit.Cover(circle, "Ground", color).Catches = false;
        return circle.Add<Mask>();
    }

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            Resize(circles[0], value + Rim + Line);
            Resize(circles[1], value + Rim);
            Resize(circles[2], value);
            circles[0].Node.Active = value > 0;
        }
    }

    static void Resize(Mask circle, float radius) => (circle.Radius, circle.Node.Extent) = (radius, new Vector2(2 * radius));

    public Vector2 Middle
    {
        get => circles[0].Node.Anchored;
        set => (circles[0].Node.Anchored, Stage.Anchored) = (value, -value);
    }

    public Tween RadiusTo(float from, float to, float seconds, Ease ease) =>
        new Tween(seconds, null, t => Radius = from + (to - from) * t, Node).With(ease);
}
