using System.Numerics;

namespace Fennoway.Game;

/// <summary>A mother leads her little ones over the crossing. The last of them is rather large.</summary>
static class DucklingsFilm
{
    const float Speed = 640, Brakes = 0.45f, Y = -130, Walk = 0.7f, Seconds = 3.6f, Pace = 352;

    public static void Play(FilmStage stage)
    {
        stage.Road.Speed = Speed;
        stage.Road.Put(Stripes(), 0, FilmRoad.Crossing);
        var waiting = stage.Kart(0, 170);
        // It comes to rest right before the stripes.
        stage.Story.Insert(Brakes, stage.Road.SpeedTo(0, 0.8f));
        Follow(stage.Kart(0, 0, 0.9f), 0);
        for (var i = 0; i < 3; i++) Follow(stage.Kart(0, 0, 0.52f), 145 + i * 105);
        var truck = stage.Truck("tank-truck", 0, 0);
        Follow(truck, 720);
        stage.Story
            .Insert(2.75f, waiting.Hop())
            .Insert(3.3f, waiting.Hop(60))
            .Insert(Walk + Seconds, truck.Hop(16));
        (stage.End, stage.EndRadius) = (new Vector2(0, 10), 290);

        void Follow(FilmCar car, float behind)
        {
            var from = -560 - behind;
            car.At(from, Y).Turned(90);
            stage.Story.Insert(Walk, car.Node.MoveXTo(from + Pace * Seconds, Seconds, Ease.Linear));
        }
    }

    static Node Stripes()
    {
        const float width = 35, length = FilmRoad.CrossingWidth - 50;
        var stripes = Kit.Box(0, 0);
        for (var i = -3; i <= 3; i++) stripes.Holds(Kit.Field(width, length, Color.White, 6).At(i * 2 * width, 0));
        return stripes;
    }
}
