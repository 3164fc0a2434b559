using System.Numerics;

namespace Fennoway.Game;

/// <summary>A kart shows off between the cones, and the last one becomes its hat.</summary>
static class HatFilm
{
    const float Aside = 108, FirstCone = 0.7f, EachCone = 0.45f, Surprise = 2.75f;

    public static void Play(FilmStage stage)
    {
        stage.Road.Speed = 780;
        var kart = stage.Kart(0, 60);
        for (var i = 0; i < 4; i++) stage.Meet(Cone(), i % 2 == 0 ? -Aside : Aside, 60, FirstCone + i * EachCone);
        var hat = Cone();
        stage.Meet(hat, 0, 0, Surprise);

        var slalom = new Tween(4 * EachCone, null, t => kart.At(Aside * MathF.Sin(t * 4 * MathF.PI), 60), kart).With(Ease.Linear);
        stage.Story
            .Insert(FirstCone - EachCone / 2, slalom)
            .Insert(Surprise, stage.Road.SpeedTo(0, 0.6f))
            .Insert(Surprise, hat.TurnBy(new Vector3(0, 0, 360), 0.55f))
            .Insert(3.6f, kart.Hop())
            .Insert(4, kart.Hop());
        stage.Load(Surprise, hat, kart, new Vector2(0, 30), 0.55f);
        stage.End = new Vector2(0, 70);
    }

    static Node Cone() => Kit.Art("cone", 2f, Shade.High);
}
