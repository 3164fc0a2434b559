using System.Numerics;
using Record;
using SkiaSharp;
using Tessaro;

namespace Popups;

// The wheel turns and has no light of its own; hub, gloss and pointer stand still above it.
public sealed partial class DailySpinPopup
{
    const int Segments = 8;
    const float Segment = 360f / Segments;

    Node BuildWheel()
    {
        wheel = Kit.Art("wheel", 1, Shade.Tall);
        wheel.Holds(flash = BuildFlash());
        var prizes = RewardTable.rewards;
        for (var i = 0; i < Segments; i++) wheel.Holds(BuildSegment(i, prizes[i]), BuildDot(i));
        pin = Kit.Art("pointer", 0.94f, Shade.Near);
        // It turns about its round head.
        pin.Pivot = new Vector2(0.5f, 90 / 130f);
        return spin = Kit.Box(0, 0, wheel, Kit.Art("wheel-hub"), pin.At(0, 327.5f));
    }

    /// <summary>Over the field at the top, below what stands on it.</summary>
    static Image BuildFlash()
    {
        const float size = 524;
        var field = Picture.Painted(size, size, canvas =>
        {
            using var white = new SKPaint { IsAntialias = true, Color = SKColors.White };
            canvas.DrawArc(SKRect.Create(size, size), -90 - Segment / 2, Segment, true, white);
        });
        return new Node("Flash") { Extent = field.Size }.Add<Image>(image => (image.Picture, image.Color, image.Catches) = (field, Color.Clear, false));
    }

    static Node BuildSegment(int i, RewardInfo prize)
    {
        var (height, size) = i % 2 == 0 ? (124, 27) : (114, 38);
        var segment = Kit.Box(0, 0).At(0, 0);
        segment.LocalAngles = new Vector3(0, 0, -i * Segment);
        segment.Holds(prize.itemId switch
        {
            "infinite_heart" => [Kit.Art("heart-unlimited", 1.46f, Shade.Near).At(0, 190)],
            "coin" => [Standing(Kit.Coin(1.4f, Shade.Near)).At(0, 180)],
            _ => [Standing(Kit.RoundFace(0.84f, Shade.Near)).At(0, 168), Kit.Icon(SignOf(prize), 1.36f, Tone.Yellow).At(0, 170)],
        });
        var text = prize.itemId switch { "infinite_heart" => $"{prize.count} min", "coin" => $"{prize.count}", _ => "" };
        if (text != "") segment.Holds((i % 2 == 0 ? Kit.Bold(text, size, room: 110) : Kit.Bright(text, size)).At(0, height));
        return segment;
    }

    static string SignOf(RewardInfo prize) => BoosterInfo.All.Single(booster => booster.Id == prize.itemId).Sign;

    /// <summary>Round things are turned back, so that their light stays where it is; only the signs on them turn.</summary>
    static Image Standing(Image image)
    {
        image.Node.Add<Upright>();
        return image;
    }

    /// <summary>Between two segments.</summary>
    DailySpinDotHandler BuildDot(int i)
    {
        var dot = new Node($"Dot {i}") { LocalAngles = new Vector3(0, 0, -(i + 0.5f) * Segment) }.Add<DailySpinDotHandler>(own => own.index = i);
        dot.onSendEvent += OnRotatePin;
        return dot;
    }

    /// <summary>A knob of the rim bends the pointer.</summary>
    void OnRotatePin(int index)
    {
        if (index == prevRotatePinIndex) return;
        prevRotatePinIndex = index;
        Tween.Kill(pin);
        VibrationHelper.PlayButton();
        _ = new Sequence(pin)
            .Append(pin.TurnTo(new Vector3(0, 0, Dice.Range(-60f, -50f)), 0.1f))
            .Append(pin.TurnTo(Vector3.Zero, 0.2f, Ease.OutBack));
    }
}
