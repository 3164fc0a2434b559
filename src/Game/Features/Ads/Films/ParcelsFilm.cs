using System.Numerics;

namespace Fennoway.Game;

/// <summary>A truck loses its boxes, and the kart behind it catches them all. Then the truck brakes.</summary>
static class ParcelsFilm
{
    const float Brakes = 2.9f;
    /// <summary>Piled up, the lowest first. What is higher lies nearer to the viewer.</summary>
    static readonly Vector2[] OnTruck = [new(-4, 46), new(5, 74), new(-2, 102)], OnKart = [new(-5, 10), new(6, 42), new(-3, 74)];

    public static void Play(FilmStage stage)
    {
        stage.Road.Speed = 700;
        var truck = stage.Truck("tow-truck", 0, -330);
        var kart = stage.Kart(0, 220);
        for (var i = 0; i < OnTruck.Length; i++)
        {
            var box = Kit.Art("box", 1.4f + i * 0.08f, Shade.High);
            truck.Roof.Holds(box.At(OnTruck[i].X, OnTruck[i].Y));
            stage.Load(2 - i * 0.65f, box, kart, OnKart[2 - i]);
            stage.Load(Brakes + 0.34f - i * 0.12f, box, truck, OnTruck[2 - i], 0.42f);
        }
        stage.Story
            .Insert(0.6f, kart.Node.MoveXTo(30, 1.1f, Ease.InOutSine))
            .Insert(1.7f, kart.Node.MoveXTo(-24, 1.1f, Ease.InOutSine))
            .Insert(Brakes, stage.Road.SpeedTo(0, 0.35f))
            .Insert(Brakes, kart.Node.MoveTo(new Vector2(0, 50), 0.35f, Ease.OutCubic))
            .Insert(3.85f, kart.Hop())
            .Insert(4.2f, kart.Hop());
        (stage.Start, stage.End, stage.EndRadius) = (new Vector2(0, 220), new Vector2(0, -80), 265);
    }
}
