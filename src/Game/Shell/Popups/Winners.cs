using System.Numerics;
using Tessaro;

namespace Popups;

/// <summary>Three karts above a ribbon, in the light. They come over the board that was won, and from there the popup takes them along.</summary>
public sealed class Winners : Component
{
    /// <summary>Their height above the middle of the screen.</summary>
    public const float OverBoard = 132, OverPopup = 360;
    /// <summary>When the ribbon has unfolded, in seconds from the start of the drive.</summary>
    public const float RibbonAt = 0.5f;
    const float Light = 0.75f, TurnsASecond = -12;

    static readonly (ColorIndex Color, float Size, float Turn, Vector2 Place)[] Drivers =
    [
        (ColorIndex.Green, 2.1f, -16, new(-184, 60)),
        (ColorIndex.Red, 2.1f, 16, new(184, 60)),
        (ColorIndex.Yellow, 3.3f, 0, new(0, 104)),
    ];

    Image rays = null!;
    Node[] karts = [];
    Node ribbon = null!;

    public static Winners Build(float height)
    {
        var node = Kit.Box(0, 0).At(0, height);
        node.Add<FitsScreen>(fits => fits.Width = 708);
        return node.Add<Winners>(winners => winners.Furnish());
    }

    void Furnish()
    {
        rays = Kit.Rays(760, Color.Of("#8FA8FF"), Light).At(0, 20);
        karts = [.. Drivers.Select(d => Kit.Kart(d.Color, d.Size, Shade.Tall).Turned(d.Turn).At(d.Place.X, d.Place.Y).Node)];
        ribbon = Kit.Ribbon("LEVEL CLEAR!", 704, Tone.Green).At(0, -92);
        Node.Holds(rays).Holds(karts).Holds(ribbon);
    }

    /// <summary>By the clock, so that the popup's light turns on from where it is over the board.</summary>
    protected override void EachFrame() => rays.Turned((float)(Frame.Time * TurnsASecond % 360));

    /// <summary>The karts drive in from above, one after the other, and the ribbon unfolds.</summary>
    public Sequence DriveIn()
    {
        const float outside = 1000;
        (rays.Color, ribbon.LocalScale) = (rays.Color.Fade(0), Vector3.Zero);
        var clip = new Sequence(Node).Insert(0, rays.FadeTo(Light, 0.4f)).Insert(0.35f, ribbon.ScaleTo(1, 0.35f, Ease.OutBack));
        for (var i = 0; i < karts.Length; i++)
        {
            karts[i].Anchored = Drivers[i].Place with { Y = outside };
            clip.Insert(0.08f * i, karts[i].MoveTo(Drivers[i].Place, 0.55f, Ease.OutCubic));
        }
        return clip;
    }

    /// <summary>One after the other, for joy.</summary>
    public Sequence Hop()
    {
        const float height = 46, seconds = 0.17f;
        var clip = new Sequence(Node);
        for (var i = 0; i < karts.Length; i++)
        {
            var (start, place) = (0.08f * i, Drivers[i].Place);
            clip.Insert(start, karts[i].MoveTo(place + new Vector2(0, height), seconds, Ease.OutQuad));
            clip.Insert(start + seconds, karts[i].MoveTo(place, seconds, Ease.InQuad));
        }
        return clip;
    }
}
