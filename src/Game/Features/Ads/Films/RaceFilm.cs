using System.Numerics;

namespace Fennoway.Game;

/// <summary>Three karts race for the crown. A tyre wins it.</summary>
static class RaceFilm
{
    const float Start = 0.6f, Speed = 900, Finish = 3;
    static readonly float[] Leads = [70, 130, 20];

    public static void Play(FilmStage stage)
    {
        var tyre = Kit.Art("tyre", 1.6f, Shade.High).At(-FilmRoad.Lane / 2, 900);
        var crown = Kit.Art("crown", 1.9f, Shade.Tall).At(0, 900);
        stage.Road.Put(Line(), 0, -130);
        // It takes half a second to be up to speed.
        stage.Road.Put(Line(), 0, Speed * (Finish - Start - 0.25f) + 120);
        stage.Story
            .Insert(Start, stage.Road.SpeedTo(Speed, 0.5f).With(Ease.Linear))
            .Insert(1.4f, tyre.Node.MoveYTo(-150, 1.5f, Ease.InOutSine))
            .Insert(1.4f, tyre.Node.TurnBy(new Vector3(0, 0, 1440), 2.2f))
            .Insert(Finish, stage.Road.SpeedTo(0, 0.6f))
            .Insert(Finish, tyre.Node.MoveXTo(0, 0.6f, Ease.OutSine))
            .Insert(Finish + 0.45f, crown.Node.MoveTo(new Vector2(0, -86), 0.45f, Ease.InQuad))
            .CallAt(Finish + 0.9f, () => crown.Holds(new Node("Sparks").Add<Particles>(sparks => Kit.Sparks(sparks, 14))));
        for (var i = 0; i < Leads.Length; i++)
        {
            var kart = stage.Kart((i - 1) * FilmRoad.Lane, 250);
            stage.Story
                .Insert(Start + 0.3f, kart.Node.MoveYTo(250 - Leads[i], 0.9f, Ease.InOutSine))
                .Insert(Start + 1.2f, kart.Node.MoveYTo(150 + Leads[i], 0.9f, Ease.InOutSine))
                .Insert(Finish + 1 + i * 0.12f, kart.Hop());
        }
        stage.Cast.Holds(tyre, crown);
        (stage.Start, stage.End, stage.EndRadius) = (new Vector2(0, 250), new Vector2(0, -90), 210);
    }

    static Node Line()
    {
        const float square = 32;
        var line = Kit.Box(0, 0, Kit.Field(16 * square, 2 * square, Color.White, 0));
        for (var i = 0; i < 16; i++) line.Holds(Kit.Field(square, square, Kit.Ink, 0).At((i - 7.5f) * square, (i % 2 - 0.5f) * square));
        return line;
    }
}
