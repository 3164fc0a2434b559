using System.Numerics;
using SkiaSharp;
using Tessaro;

namespace Fennoway.Game;

/// <summary>The ground that the tyre rolls over: a road through the garden, with a bush and flowers after each step.</summary>
static class WinstreakRoad
{
    public const float Step = 100, Height = 216;
    /// <summary>From the upper edge to the middle of the road.</summary>
    const float Middle = 88;
    /// <summary>More road at both ends.</summary>
    const float Beyond = 300, Width = 2 * Beyond + (WinstreakManager.MaxWinStreak + 1) * Step;

    /// <summary>How far above the middle of the picture the road runs.</summary>
    public const float RoadHeight = Height / 2 - Middle;

    static readonly Picture Picture = Picture.Painted(Width, Height, Paint);

    /// <summary>Step 0 begins at the left edge of what holds it.</summary>
    public static Image Build() => new Node("Road") { Extent = new Vector2(Width, Height), Pivot = Side.Left }.At(-Beyond, 0, Side.Left)
        .Add<Image>(image => (image.Picture, image.Catches) = (Picture, false));

    static void Paint(SKCanvas canvas)
    {
        var colors = GroundColors.Of(ThemeType.Normal);
        new GardenPainter(colors).PaintGrass(canvas);
        Band(-50, 108, colors.Wall);
        Band(-54, 9, colors.Kerb);
        Band(43, 9, colors.Kerb);
        Band(-40, 83, colors.Floor);
        for (var x = Beyond % Step; x < Width; x += Step)
        {
            Plants.Paint(canvas, "bush", new Vector2(x, 20), 0.62f, ThemeType.Normal);
            Plants.Paint(canvas, x % (2 * Step) < Step ? "flowers" : "flowers-pink", new Vector2(x + 2, 190), 0.8f, ThemeType.Normal);
        }

        void Band(float top, float height, SKColor color)
        {
            using var paint = new SKPaint { Color = color };
            canvas.DrawRect(0, Middle + top, Width, height, paint);
        }
    }
}
