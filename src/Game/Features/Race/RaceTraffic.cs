using System.Numerics;
using SkiaSharp;
using Tessaro;

namespace Popups;

/// <summary>A piece of road, seen from the side, on which karts rush past and overtake each other.</summary>
public sealed class RaceTraffic : Component
{
    const float Speed = 210, Apart = 172, Sway = 46;

    Node[] karts = [], smoke = [];

    /// <summary>The road is 120 high, with a kerb at its upper edge.</summary>
    public static RaceTraffic Build(float width)
    {
        var road = Picture.Painted(width, 120, canvas => PaintRoad(canvas, width));
        var traffic = new Node("Traffic") { Extent = road.Size }.Add<Image>(image => image.Picture = road).Node.Add<RaceTraffic>();
        traffic.karts = [.. RaceKart.Colors.Select(color => Kit.Art("kart-right", 0.98f, Shade.High, KartColors.Of(color)).Node)];
        // Below all karts; every other one leaves some.
        traffic.smoke = [.. RaceKart.Colors.Where((_, i) => i % 2 == 0).Select(_ => new Node("Smoke").Add<Particles>(Kit.SmokeTrail).Node)];
        return traffic.Holds(traffic.smoke).Holds(traffic.karts);
    }

    public void Show(bool isBusy)
    {
        foreach (var node in karts.Concat(smoke)) node.Active = isBusy;
    }

    /// <summary>Each is now faster and now slower than the others.</summary>
    protected override void EachFrame()
    {
        var (time, round) = ((float)Frame.Time, Apart * karts.Length);
        for (var i = 0; i < karts.Length; i++)
        {
            var way = Speed * time + i * Apart + Sway * MathF.Sin(time * (0.9f + 0.17f * i) + i * 2);
            karts[i].Anchored = new Vector2(way % round - round / 2, i % 2 == 0 ? 4 : -22);
            if (i % 2 == 0) smoke[i / 2].Anchored = karts[i].Anchored - new Vector2(42, 0);
        }
    }

    static void PaintRoad(SKCanvas canvas, float width)
    {
        var colors = GroundColors.Of(ThemeType.Normal);
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var (top, color) in new[] { (0, colors.Kerb), (8, colors.Wall), (14, colors.Floor) })
        {
            paint.Color = color;
            canvas.DrawRect(0, top, width, 120, paint);
        }
        paint.Color = SKColors.White.WithAlpha(200);
        for (var x = 10f; x < width; x += 56) canvas.DrawRoundRect(x, 64, 30, 6, 3, 3, paint);
    }
}
