using System.Numerics;

namespace Fennoway.Game;

/// <summary>More comes out of a small garage than anybody would think.</summary>
static class GarageFilm
{
    const float Scale = 3.2f, Gate = 330;

    public static void Play(FilmStage stage)
    {
        // It tells how many are still to come.
        var left = Kit.Bold("1", 60, Color.White).At(0, 3);
        var roof = Kit.Art("garage-roof", Scale).At(0, Gate + 60).Holds(Kit.Plate(112, 88, Tone.Blue, 34, 8).Holds(left).At(0, 88));
        // Nobody is seen before they come out below the roof.
        var yard = new Node("Yard") { Extent = new Vector2(1000, 1400), Pivot = Side.Top }.At(0, Gate + 60);
        yard.Add<Mask>();
        var ways = Kit.Box(0, 0).At(0, -Gate - 60, Side.Top);
        stage.Cast.Holds(Kit.Art("garage-floor", Scale, Shade.Tall).At(0, Gate + 60), yard.Holds(ways), roof);
        for (var i = 0; i < 6; i++)
        {
            var kart = stage.Kart(0, Gate + 130);
            ways.Holds(kart);
            stage.Story
                .Insert(0.45f + i * 0.27f, kart.Node.MoveTo(new Vector2(0, Gate - 130), 0.3f, Ease.InSine))
                .Insert(0.75f + i * 0.27f, kart.Node.MoveTo(new Vector2((i % 3 - 1) * FilmRoad.Lane, -960), 0.95f, Ease.Linear))
                .Insert(0.45f + i * 0.27f, Bulge(roof));
        }
        var truck = stage.Truck("tank-truck", 0, Gate + 330);
        ways.Holds(truck);
        stage.Story
            .Insert(2.9f, Bulge(roof, 0.3f))
            .Insert(2.95f, truck.Node.MoveYTo(0, 1.1f, Ease.OutSine))
            .CallAt(4, () => left.Text = "0")
            .Insert(4.05f, truck.Hop(20));
        (stage.Start, stage.End, stage.EndRadius) = (new Vector2(0, Gate + 60), new Vector2(0, -40), 300);
    }

    static Tween Bulge(Node roof, float seconds = 0.2f) =>
        new Tween(seconds, null, t => roof.LocalScale = new Vector3(1 + 0.08f * MathF.Sin(t * MathF.PI)), roof).With(Ease.Linear);
}
