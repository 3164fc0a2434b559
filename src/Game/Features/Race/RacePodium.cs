using System.Numerics;
using SkiaSharp;
using Tessaro;
using Utility;

namespace Popups;

/// <summary>What a race is about: the prizes of the first three, and karts that rush past them. 568 by 430.</summary>
public sealed class RacePodium : Component
{
    const float Width = 568, Height = 430, Foot = 116 - Height / 2;

    /// <summary>From the left to the right: place, height of the step, size of the chest.</summary>
    static readonly (int Rank, float X, float Step, float Chest)[] Steps = [(2, -164, 96, 1.04f), (1, 0, 138, 1.32f), (3, 164, 72, 0.92f)];
    static readonly ColorIndex[] Winners = [ColorIndex.Blue, ColorIndex.Green, ColorIndex.Orange];

    static readonly Picture Lawn = Picture.Painted(Width, Height, Paint);

    RaceTraffic traffic = null!;
    Node[] chests = [], winners = [];

    public static RacePodium Build()
    {
        var window = Kit.Box(Width, Height);
        window.Add<Mask>(mask => mask.Radius = 25);
        var podium = window.Add<RacePodium>();
        var rays = Kit.Rays(330, strength: 0.9f).At(0, 70);
        rays.Node.Add<ShineRotate>(turn => turn.zSpeed = -12);
        podium.Holds(
            new Node("Lawn").Fill().Add<Image>(image => image.Picture = Lawn),
            rays,
            podium.traffic = RaceTraffic.Build(Width).At(0, 60, Side.Bottom));
        foreach (var step in Steps) podium.BuildStep(step);
        podium.Show(isOpen: true);
        return podium;
    }

    void BuildStep((int Rank, float X, float Step, float Chest) step)
    {
        var (top, tone) = (Foot + step.Step, Kit.MedalTone(step.Rank));
        var chest = Kit.Chest(step.Rank, scale: step.Chest).At(step.X, top + 46 * step.Chest);
        var winner = Kit.Kart(Winners[step.Rank - 1], 1.2f * step.Chest, Shade.High).At(step.X, top + 42 * step.Chest);
        Node.Holds(
            Kit.Plate(158, step.Step, tone, 18, 9, Shade.Near).At(step.X, Foot + step.Step / 2).Holds(
                Kit.Coin(0.66f).At(-32, 4),
                Kit.Bright($"{OstrelRaceManager.RewardInfos[step.Rank][0].count}", 38, tone.Line, align: TextAlign.Left).At(-6, 4)),
            chest,
            winner);
        // Something is in them.
        chest.Node.Add<ScaleBounce>(bounce =>
            (bounce.scaleDeltas, bounce.triggeredOnEnable, bounce.loopDuration) = ([0.96f, 1.05f, 0.98f, 1], true, 2 + step.Rank * 0.7f));
        (chests, winners) = ([.. chests, chest], [.. winners, winner]);
    }

    /// <summary>While one can join, the prizes wait; afterwards the winners stand there, and the road is empty.</summary>
    public void Show(bool isOpen)
    {
        traffic.Show(isOpen);
        foreach (var chest in chests) chest.Active = isOpen;
        foreach (var winner in winners) winner.Active = !isOpen;
    }

    static void Paint(SKCanvas canvas)
    {
        new GardenPainter(GroundColors.Of(ThemeType.Normal)).PaintGrass(canvas);
        foreach (var (name, x, y, scale) in Scenery) Plants.Paint(canvas, name, new Vector2(x, y), scale, ThemeType.Normal);
    }

    static readonly (string Name, float X, float Y, float Scale)[] Scenery =
    [
        ("tree-a", 40, 60, 1.1f), ("tree-pink", 100, 30, 0.8f), ("bush", 40, 170, 0.9f), ("flowers", 96, 150, 1.2f),
        ("tree-b", 530, 54, 1.1f), ("tree-a", 470, 26, 0.8f), ("bush", 536, 180, 0.9f), ("flowers-pink", 470, 140, 1.2f),
    ];
}
