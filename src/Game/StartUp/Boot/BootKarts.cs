using System.Numerics;
using Tessaro;

namespace Fennoway.Game;

/// <summary>A race that drives through the landscape for as long as the game needs to get ready.</summary>
public sealed class BootKarts : Component
{
    const int Steps = 120;
    const float StepsPerSecond = 7, Aside = 18;
    static readonly ColorIndex[] Colors =
        [ColorIndex.Yellow, ColorIndex.Red, ColorIndex.Blue, ColorIndex.Green, ColorIndex.Purple, ColorIndex.Orange, ColorIndex.Blgr];
    static readonly float[] Starts = [0.80f, 0.675f, 0.555f, 0.44f, 0.335f, 0.235f, 0.125f];

    readonly (Vector2 Place, Vector2 Ahead)[] way = BootRoad.Steps(Steps);
    Node[] karts = [];

    protected override void WhenCreated()
    {
        karts = [.. Colors.Select(color => Kit.Box(0, 0, new Node("Smoke").At(0, 54), Kit.Kart(color, 1.42f, Shade.Tall)))];
        Node.Holds([.. karts.Reverse()]);
        // The first three are the fastest.
        foreach (var kart in karts[..3]) kart.Children[0].Add<Particles>(Kit.SmokeTrail);
        EachFrame();
    }

    protected override void EachFrame()
    {
        for (var i = 0; i < karts.Length; i++)
        {
            var at = (Starts[i] * Steps + StepsPerSecond * (float)Frame.Time) % (Steps - 1);
            var (from, to) = (way[(int)at], way[(int)at + 1]);
            var ahead = Vector2.Normalize(Vector2.Lerp(from.Ahead, to.Ahead, at % 1));
            // A little off the middle line, as in a race.
            var side = i % 2 == 0 ? Aside : -Aside;
            karts[i].Anchored = Vector2.Lerp(from.Place, to.Place, at % 1) + new Vector2(ahead.Y, -ahead.X) * side;
            karts[i].LocalAngles = new Vector3(0, 0, MathF.Atan2(ahead.Y, ahead.X) * 180 / MathF.PI + 90);
        }
    }
}
