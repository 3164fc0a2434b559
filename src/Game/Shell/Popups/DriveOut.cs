using SkiaSharp;
using Tessaro;

namespace Popups;

/// The picture of a full row whose last three karts drive out.
static class DriveOut
{
    const float Slot = 66;
    static readonly ColorIndex[]
        Staying = [ColorIndex.Blue, ColorIndex.Blue, ColorIndex.Green, ColorIndex.Purple],
        Leaving = [ColorIndex.Red, ColorIndex.Yellow, ColorIndex.Orange];

    public static Node Build()
    {
        var row = Kit.Plate(486, 109, Tone.Blue, 26, 8, Shade.Lift).At(0, -39);
        for (var i = 0; i < Staying.Length + Leaving.Length; i++) row.Holds(Kit.Art("slot").At((i - 3) * Slot, 4));
        for (var i = 0; i < Staying.Length; i++) row.Holds(Kart(Staying[i], 0.8f).At((i - 3) * Slot, 4.5f));
        for (var i = 0; i < Leaving.Length; i++)
            row.Holds(Arrows().At((i + 1) * Slot, -8), Kart(Leaving[i], 0.86f).At((i + 1) * Slot, i == 1 ? 71.5f : 63.5f));
        return Kit.Well(568, 234).Holds(row);
    }

    static Image Kart(ColorIndex color, float scale) => Kit.Kart(color, 1.05f * scale, Shade.High);

    static Image Arrows()
    {
        var picture = Picture.Painted(32, 34, canvas =>
        {
            using var line = new SKPaint
            {
                IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 7, Color = SKColor.Parse(Tone.Blue.Top),
                StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
            };
            for (var y = 4; y < 34; y += 15) canvas.DrawPoints(SKPointMode.Polygon, [new(4, y + 11), new(16, y), new(28, y + 11)], line);
        });
        return new Node("Arrows") { Extent = picture.Size }.Add<Image>(image => image.Picture = picture);
    }
}
