using System.Numerics;
using Tessaro;

namespace Pages;

/// Crosses the board when a level is won: three karts drive up to a ribbon, and on.
static class ClearRibbon
{
    const float Below = -1000, Above = 1000;
    static readonly Vector2 Left = new(-190, 190), Middle = new(0, 240), Right = new(190, 190);

    public static Animator Build(int order)
    {
        var root = new Node("Clear Ribbon").Fill();
        root.Add<Canvas>(canvas => canvas.Order = order);
        var rays = Kit.Rays(620, Color.Of("#6F8DFF")).At(0, 150);
        var ribbon = Kit.Ribbon("LEVEL CLEAR!", 704, Tone.Green).At(0, 40);
        Node[] karts = [Kart(ColorIndex.Green, 2.1f), Kart(ColorIndex.Red, 2.1f), Kart(ColorIndex.Yellow, 3.1f)];
        Vector2[] places = [Left, Right, Middle];
        var crossing = Kit.Box(0, 0, [.. karts, ribbon]);
        crossing.Add<FitsScreen>(fits => fits.Width = 708);
        return root.Holds(rays, crossing).Add<Animator>().Has("on", DriveUp).Has("off", DriveOn);

        Sequence DriveUp()
        {
            (rays.Color, ribbon.Node.LocalScale) = (rays.Color.Fade(0), Vector3.Zero);
            var clip = new Sequence(root).Insert(0, rays.FadeTo(0.7f, 0.4f)).Insert(0.35f, ribbon.Node.ScaleTo(1, 0.35f, Ease.OutBack));
            for (var i = 0; i < karts.Length; i++)
            {
                karts[i].Anchored = places[i] with { Y = Below };
                clip.Insert(0.08f * i, karts[i].MoveTo(places[i], 0.55f, Ease.OutCubic));
            }
            return clip.Pause(0.4f);
        }

        Sequence DriveOn()
        {
            var clip = new Sequence(root).Insert(0, rays.FadeTo(0, 0.4f)).Insert(0.1f, ribbon.Node.ScaleTo(0, 0.25f, Ease.InBack));
            for (var i = 0; i < karts.Length; i++) clip.Insert(0.06f * i, karts[i].MoveTo(places[i] with { Y = Above }, 0.4f, Ease.InCubic));
            return clip;
        }
    }

    static Node Kart(ColorIndex color, float scale) => Kit.KartUp(color, scale, Shade.Tall);
}
