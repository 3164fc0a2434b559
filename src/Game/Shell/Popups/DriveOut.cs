using SkiaSharp;
using Tessaro;

namespace Popups;

/// <summary>The picture of the player's own full row, whose last karts drive out.</summary>
sealed class DriveOut : Component
{
    const float Slot = 66, Border = 24;

    public static DriveOut Build() => Kit.Well(568, 234).Node.Add<DriveOut>();

    public void Show(Controller rules)
    {
        foreach (var last in Node.Children.ToArray()) last.DestroyNow();
        var (slots, leaves) = (rules.MaxMemoryCount, rules.Memory.Count - rules.CountToReturn);
        var row = Kit.Plate(slots * Slot + Border, 109, Tone.Blue, 26, 8, Shade.Lift).At(0, -39);
        for (var i = 0; i < slots; i++) row.Holds(Kit.Art("slot").At(X(i), 4));
        for (var i = 0; i < rules.Memory.Count; i++)
        {
            var color = rules.Memory[i].Color;
            if (i < leaves) row.Holds(Kart(color, 0.8f).At(X(i), 4.5f));
            else row.Holds(Arrows().At(X(i), -8), Kart(color, 0.86f).At(X(i), (i - leaves) % 2 == 1 ? 71.5f : 63.5f));
        }
        this.Holds(row);

        float X(int slot) => (slot - (slots - 1) / 2f) * Slot;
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
