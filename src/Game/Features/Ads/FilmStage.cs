using System.Numerics;
using Tessaro;

namespace Fennoway.Game;

/// <summary>What a short story is played on and with. It lasts five seconds and ends near the middle, where the film closes around it.</summary>
sealed class FilmStage
{
    public const float Seconds = 5;

    // Without the two dark ones.
    static readonly ColorIndex[] Bright =
        [ColorIndex.Red, ColorIndex.Orange, ColorIndex.Yellow, ColorIndex.Green, ColorIndex.Blue, ColorIndex.Purple, ColorIndex.Blgr];

    readonly Queue<ColorIndex> colors = new(Bright.OrderBy(_ => Dice.Random.Next()));

    public FilmStage(Node root)
    {
        // The lawn of ordinary levels most of the time.
        var theme = Dice.Range(0, 5) switch { 0 => ThemeType.Hard, 1 => ThemeType.VeryHard, _ => ThemeType.Normal };
        root.Holds(Road = FilmRoad.Build(theme), Cast = Kit.Box(0, 0));
        Story = new Sequence(root);
    }

    public FilmRoad Road { get; }
    public Node Cast { get; }
    public Sequence Story { get; }
    /// <summary>What is seen first: whoever enters first, if nothing is said.</summary>
    public Vector2 Start { get; set; }
    /// <summary>What is left to see at the end, and how much around it.</summary>
    public Vector2 End { get; set; }
    public float EndRadius { get; set; } = 190;

    /// <summary>Each has a colour of its own.</summary>
    public FilmCar Kart(float x, float y, float scale = 1) => Enter(FilmCar.Kart(Road, colors.Dequeue(), scale), x, y);
    public FilmCar Truck(string name, float x, float y) => Enter(FilmCar.Truck(Road, name), x, y);

    FilmCar Enter(FilmCar car, float x, float y)
    {
        if (Start == default) Start = new Vector2(x, y);
        Cast.Holds(car.At(x, y));
        return car;
    }

    /// <summary>Puts a thing where the cars at that height of the screen will be after so many seconds, if nobody brakes.</summary>
    public void Meet(Node thing, float x, float y, float after) => Road.Put(thing, x, Road.Speed * after - y);

    /// <summary>From wherever it is, through the air, onto the car.</summary>
    public void Load(float at, Node thing, FilmCar car, Vector2 place, float seconds = 0.5f) => Story
        .CallAt(at, () => thing.SetParent(car.Roof))
        .Insert(at, thing.JumpTo(new Vector3(place, 0), 150, seconds))
        .Insert(at + seconds, car.Squash());
}
