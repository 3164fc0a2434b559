using System.Numerics;
using SkiaSharp;
using Tessaro;

namespace Fennoway.Game;

/// <summary>A straight road without end. It runs under the film's cars, which drive down the screen.</summary>
sealed class FilmRoad : Component
{
    /// <summary>From the middle of one lane to that of the next.</summary>
    public const float Lane = 164;
    /// <summary>The first side road lies so far ahead of the middle of the screen.</summary>
    public const float Crossing = 589, CrossingWidth = 190;

    const float Width = 900, Length = 1600, Middle = Width / 2, HalfWidth = 1.5f * Lane + 10, Over = 4;
    /// <summary>The camera is nearer than in a level, so what grows beside the road is larger.</summary>
    const float Near = 1.6f;
    /// <summary>Five of them, one light and one dark, fit into the length along the mower's way.</summary>
    const float MownStripe = 57.358f;

    Node[] lands = [];
    Node things = null!;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; }
    /// <summary>How far the cars have come.</summary>
    public float Way { get; private set; }

    public static FilmRoad Build(ThemeType theme)
    {
        // Each reaches a little over the next: edge to edge, the dark behind would shine through.
        var picture = Picture.PaintedAhead(Width, Length + 2 * Over, 1, canvas =>
        {
            canvas.Translate(0, Over);
            Paint(canvas, theme);
        });
        var road = Kit.Box(0, 0).Add<FilmRoad>(own => (own.lands, own.things) = ([Land(picture), Land(picture)], Kit.Box(0, 0)));
        return road.Holds(road.lands).Holds(road.things);
    }

    static Node Land(Picture picture) =>
        new Node("Land") { Extent = picture.Size }.Add<Image>(image => (image.Picture, image.Catches) = (picture, false));

    /// <summary>Lies on the road, so far ahead of the middle of the screen.</summary>
    public void Put(Node thing, float x, float ahead) => things.Holds(thing.At(x, -Way - ahead));

    /// <summary>To that speed, however fast it is now.</summary>
    public Tween SpeedTo(float speed, float seconds)
    {
        var from = 0f;
        return new Tween(seconds, () => from = Speed, t => Speed = from + (speed - from) * t, Node);
    }

    protected override void WhenEnabled() => Move();

    protected override void EachFrame()
    {
        Way += Speed * Frame.Delta;
        Move();
    }

    void Move()
    {
        things.Anchored = new Vector2(0, Way);
        for (var i = 0; i < lands.Length; i++) lands[i].Anchored = new Vector2(0, (Way + (i + 1) * Length) % (2 * Length) - Length);
    }

    static void Paint(SKCanvas canvas, ThemeType theme)
    {
        var colors = GroundColors.Of(theme);
        canvas.DrawColor(colors.Floor);
        PaintLanes(canvas, colors);
        canvas.Scale(Near);
        using var lawns = Lawns();
        // Lit from the left only, so that the lower edge goes on where the upper one begins.
        new GardenPainter(colors) { StripeWidth = MownStripe, Light = (new SKPoint(30, 0), new SKPoint(Width / Near, 0)) }.Paint(canvas, lawns);
        Plant(lawns).Paint(canvas, theme);
    }

    static void PaintLanes(SKCanvas canvas, GroundColors colors)
    {
        const float dash = 70, every = 200;
        using var paint = new SKPaint { IsAntialias = true, Color = colors.Cell };
        for (var lane = -1; lane <= 1; lane++) canvas.DrawRect(Middle + lane * Lane - 62, -Length, 124, 3 * Length, paint);
        paint.Color = SKColors.White;
        for (var y = 65f; y < Length; y += every)
            foreach (var x in new[] { Middle - Lane / 2, Middle + Lane / 2 }) canvas.DrawRoundRect(x - 6, y, 12, dash, 6, 6, paint);
    }

    /// <summary>Four of them, with the side road between.</summary>
    static SKPath Lawns()
    {
        const float beyond = 100, corner = 40, side = Length / 2 + Crossing;
        using var lawns = new SKPathBuilder();
        foreach (var (left, right) in new[] { (-beyond, Middle - HalfWidth), (Middle + HalfWidth, Width + beyond) })
            foreach (var (top, bottom) in new[] { (-beyond, side - CrossingWidth / 2), (side + CrossingWidth / 2, Length + beyond) })
            {
                using var lawn = new SKRoundRect(new SKRect(left / Near, top / Near, right / Near, bottom / Near), corner / Near);
                lawns.AddRoundRect(lawn);
            }
        return lawns.Detach();
    }

    /// <summary>Nothing grows over the picture's upper and lower edge.</summary>
    static Gardener Plant(SKPath lawns)
    {
        var gardener = new Gardener(at => at.Y is > 0 and < Length / Near && lawns.Contains(at.X, at.Y), Dice.Another());
        var places = (from x in Enumerable.Range(0, 38) from y in Enumerable.Range(0, 60) select new Vector2(x * 15, 50 + y * 15)).ToArray();
        gardener.PlantGroups(places);
        gardener.PlantFlowers(places);
        return gardener;
    }
}
