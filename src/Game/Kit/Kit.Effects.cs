using System.Numerics;
using SkiaSharp;

namespace Fennoway.Game;

// The small things that fly. Each is a component for the node where it happens.
public static partial class Kit
{
    static readonly Color[] PaperColors =
        [.. new[] { "#F2323F", "#FF9420", "#FFD422", "#3DB548", "#2796F7", "#9145DD", "#3CE0D1", "#FFFFFF", "#F2467F" }.Select(Color.Of)];

    /// <summary>Behind a driving kart; it stays on the road while the kart goes on. No two clouds are alike, else they look like a dotted
    /// guide.</summary>
    public static void SmokeTrail(Particles p)
    {
        p.Pictures = [Picture.Art("smoke")];
        p.Node.Extent = new Vector2(14, 0);
        (p.StaysBehind, p.PerSecond, p.Life, p.Speed) = (true, 40, (0.45f, 0.7f), (5, 30));
        (p.Scale, p.Growth, p.FadesFrom) = ((0.16f, 0.32f), 2.9f, 0.1f);
    }

    /// <summary>One cloud of dust.</summary>
    public static void SmokePuff(Particles p)
    {
        p.Pictures = [Picture.Art("smoke")];
        (p.AtOnce, p.Life, p.Speed) = (6, (0.5f, 0.9f), (20, 90));
        (p.Scale, p.Growth, p.FadesFrom) = (0.3f, 2.4f, 0.2f);
    }

    /// <summary>The pieces of a thing that breaks: planks of a box, coins of a bag.</summary>
    public static void Burst(Particles p, Picture piece, int count = 8)
    {
        p.Pictures = [piece];
        (p.AtOnce, p.Life, p.Speed, p.Gravity) = (count, (0.5f, 0.9f), (250, 420), 900);
        (p.Scale, p.Angle, p.Spin) = ((0.8f, 1.2f), (0, 360), (-400, 400));
    }

    public static void Sparks(Particles p, int count = 8)
    {
        p.Pictures = [Picture.Art("spark", ("ink", "#FFFFFF"))];
        p.Colors = [Color.White, Color.Of("#FFE05A")];
        (p.AtOnce, p.Life, p.Speed, p.Drag) = (count, (0.4f, 0.8f), (80, 260), 0.8f);
        (p.Scale, p.Growth, p.Spin, p.FadesFrom) = ((0.3f, 0.6f), 0.4f, (-90, 90), 0.5f);
    }

    /// <summary>Falls from the node's rectangle, which is best as wide as the screen and just above it.</summary>
    public static void Confetti(Particles p)
    {
        p.Pictures = [Paper(22, 11, round: false), Paper(16, 10, round: true)];
        p.Colors = PaperColors;
        (p.AtOnce, p.PerSecond, p.Seconds, p.Life) = (60, 90, 1.5f, (2.5f, 4));
        (p.Direction, p.Speed, p.Gravity, p.Drag) = ((240, 300), (50, 300), 320, 0.5f);
        (p.Flips, p.Angle, p.Spin, p.FadesFrom) = (true, (0, 360), (-200, 200), 0.8f);
    }

    /// <summary>Over the whole screen, for what there is to celebrate.</summary>
    public static Node ConfettiRain()
    {
        var rain = new Node("Confetti") { Extent = new Vector2(700, 60) }.At(0, 0, Side.Top);
        rain.Add<Particles>(p =>
        {
            Confetti(p);
            // The fastest are in the middle of the screen before anybody has read what is won.
            p.Speed = (60, 800);
        });
        return rain;
    }

    /// <summary>Light that runs over a surface now and then, from the left to the right.</summary>
    public static Node Glint(float width, float height, float corner)
    {
        var streak = Box(width, height);
        streak.Add<Pattern>(pattern =>
        {
            (pattern.Picture, pattern.Catches) = (Light.Streak, false);
            pattern.Material.SetTiling(Pattern.Texture, new Vector2(0.5f, 1));
        });
        streak.Add<UVStreamController02>(run =>
            (run.xoffsetStart, run.xoffsetEnd, run.xSpeedDefault, run.ySpeedDefault, run.delayTime) = (1, 0, 0.9f, 0, 4));
        var surface = Box(width, height, streak);
        surface.Add<Mask>(mask => mask.Radius = corner);
        return surface;
    }

    static Picture Paper(float width, float height, bool round) => Picture.Painted(width, height, canvas =>
    {
        using var white = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawRoundRect(0, 0, width, height, round ? width / 2 : 2, round ? height / 2 : 2, white);
    });
}
