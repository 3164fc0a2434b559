using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Fennoway.Game;

/// <summary>A ring that runs out, with the seconds that are left. In a film for a reward a chest stands beside it, and opens at the end.</summary>
sealed class FilmClock : Component
{
    const float Size = 92, Stroke = 9;

    static readonly Picture Circle = Picture.Painted(Size, Size, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = Stroke, Color = SKColors.White };
        canvas.DrawCircle(Size / 2, Size / 2, (Size - Stroke) / 2 - 5, paint);
    });

    Image left = null!;
    Label number = null!;
    Node tick = null!;
    Image? chest;
    float seconds;

    public static FilmClock Build(float seconds, bool hasReward)
    {
        var width = hasReward ? Size + 92 : Size;
        var clock = Kit.Field(width, Size, Color.Of("#1B2050").Fade(0.86f), Size / 2).Named("Clock").Node.Add<FilmClock>(own =>
        {
            own.seconds = seconds;
            own.left = Ring(Color.Of("#FFD422"));
            own.left.FillWay = FillWay.Anticlockwise;
            own.number = Kit.Bold("", 42, Color.White);
            own.tick = Kit.Mark("check", 1.5f);
            if (hasReward) own.chest = Kit.Chest(1, scale: 0.74f);
        });
        var ring = Kit.Box(Size, Size, Ring(Color.White.Fade(0.2f)), clock.left, clock.number, clock.tick).At(-Size / 2, 0, Side.Right);
        clock.tick.Active = false;
        clock.Holds(ring);
        return clock.chest == null ? clock : clock.Holds(clock.chest.At(54, 2, Side.Left));
    }

    static Image Ring(Color color) =>
        new Node("Ring") { Extent = Circle.Size }.Add<Image>(image => (image.Picture, image.Color, image.Catches) = (Circle, color, false));

    public void Show(float gone)
    {
        left.Fill = 1 - gone / seconds;
        number.Text = MathF.Ceiling(seconds - gone).ToString(CultureInfo.InvariantCulture);
    }

    public void Finish()
    {
        (left.Node.Active, number.Node.Active, tick.Active) = (false, false, true);
        tick.LocalScale = Vector3.Zero;
        _ = tick.ScaleTo(1, 0.3f, Ease.OutBack);
        if (chest == null) return;
        chest.Picture = Picture.Art("chest-open", Tone.PurpleChest.Values());
        chest.Holds(new Node("Sparks").Add<Particles>(sparks => Kit.Sparks(sparks, 12)));
    }
}
