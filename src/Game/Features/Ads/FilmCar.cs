using System.Numerics;
using Tessaro;

namespace Fennoway.Game;

/// <summary>A car of a film. Whoever moves it over the screen need not care for the rest: its nose follows its way, its smoke stays behind.</summary>
sealed class FilmCar : Component
{
    const float Scale = 2.4f, TurnsPerSecond = 11;

    Image body = null!;
    Particles smoke = null!;
    FilmRoad road = null!;
    Vector2 last;
    float height;

    /// <summary>What it carries, counted from its middle.</summary>
    public Node Roof { get; private set; } = null!;
    /// <summary>Slides and falls without turning its nose.</summary>
    public bool IsPushed { get; set; }

    public static FilmCar Kart(FilmRoad road, ColorIndex color, float scale = 1) => Build(road, Kit.Kart(color, Scale, Shade.Tall), 66, scale);
    public static FilmCar Truck(FilmRoad road, string name) => Build(road, Kit.Art(name, Scale, Shade.Tall), 170, 1);

    static FilmCar Build(FilmRoad road, Image body, float tail, float scale)
    {
        body.Catches = false;
        var car = Kit.Box(0, 0).Add<FilmCar>(own => (own.road, own.body, own.Roof) = (road, body, Kit.Box(0, 0)));
        car.smoke = new Node("Smoke").At(0, tail).Add<Particles>(trail =>
        {
            Kit.SmokeTrail(trail);
            (trail.Scale, trail.Life) = ((0.35f, 0.55f), (0.4f, 0.65f));
        });
        return car.Holds(car.smoke, body.Holds(car.Roof)).Scaled(scale);
    }

    /// <summary>Off the ground: nearer to the viewer, its shadow running away from it.</summary>
    public float Height
    {
        get => height;
        set
        {
            height = value;
            body.Node.LocalScale = new Vector3(1 + value * 0.006f);
            body.Node.Anchored = new Vector2(0, value * 0.5f);
            body.Shadow = Shade.Tall with { Right = Shade.Tall.Right + value * 0.4f, Down = Shade.Tall.Down + value };
        }
    }

    public Tween Hop(float high = 40, float seconds = 0.34f) => new(seconds, null, t => Height = high * 4 * t * (1 - t), Node);

    /// <summary>Gives way under a load.</summary>
    public Tween Squash()
    {
        return new Tween(0.26f, null, Give, Node).With(Ease.Linear);

        void Give(float t)
        {
            var by = 0.16f * MathF.Sin(t * MathF.PI);
            body.Node.LocalScale = new Vector3(1 + by, 1 - by, 1);
        }
    }

    protected override void WhenEnabled() => last = Node.Anchored;

    protected override void EachFrame()
    {
        if (Frame.Delta <= 0) return;
        var speed = (Node.Anchored - last) / Frame.Delta - new Vector2(0, road.Speed);
        last = Node.Anchored;
        (smoke.Direction, smoke.Speed) = (90, road.Speed);
        smoke.PerSecond = speed.Length() > 250 ? 20 : 0;
        if (IsPushed || speed.Length() < 60) return;
        var turn = MathF.Atan2(speed.X, -speed.Y) * 180 / MathF.PI - Node.LocalAngles.Z;
        Node.LocalAngles += new Vector3(0, 0, ((turn + 540) % 360 - 180) * MathF.Min(1, TurnsPerSecond * Frame.Delta));
    }
}
