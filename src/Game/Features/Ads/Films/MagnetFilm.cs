using System.Numerics;

namespace Fennoway.Game;

/// <summary>A kart with a magnet collects coins, and then everything else.</summary>
static class MagnetFilm
{
    const float Speed = 640, Y = 90;
    static readonly Vector2[] Caught = [new(-48, -212), new(46, -214), new(-2, -226), new(-82, -190), new(80, -188), new(20, -186)];

    public static void Play(FilmStage stage)
    {
        stage.Road.Speed = Speed;
        var kart = stage.Kart(0, Y);
        kart.Roof.Holds(Kit.Art("magnet", 0.62f, Shade.High).Turned(180).At(0, -128));
        for (var i = 0; i < Caught.Length; i++)
        {
            Node thing = i == 5 ? Kit.Art("key", 1.5f, Shade.High) : Kit.Coin(1.2f, Shade.High);
            var at = 0.7f + i * 0.25f;
            stage.Meet(thing, (i % 2 * 2 - 1) * (120 + i * 14), Y - 300, at);
            stage.Load(at, thing, kart, Caught[i], 0.3f);
        }
        Catch(stage.Kart(-FilmRoad.Lane, 1000), new Vector2(-150, Y - 84), 2.3f);
        Catch(stage.Kart(FilmRoad.Lane, 1000), new Vector2(150, Y - 84), 2.7f);
        Catch(stage.Truck("tow-truck", 0, 1200), new Vector2(0, Y + 262), 3.15f);
        stage.Story.Insert(3.15f, stage.Road.SpeedTo(0, 0.7f)).Insert(3.9f, kart.Hop(24));
        (stage.End, stage.EndRadius) = (new Vector2(0, 20), 265);

        // It comes from behind, and then goes where it is pulled.
        void Catch(FilmCar car, Vector2 place, float at) => stage.Story
            .Insert(at - 1, car.Node.MoveYTo(place.Y + 130, 1, Ease.OutSine))
            .CallAt(at, () => car.IsPushed = true)
            .Insert(at, car.Node.MoveTo(place, 0.2f, Ease.InQuad))
            .Insert(at + 0.2f, kart.Squash());
    }
}
