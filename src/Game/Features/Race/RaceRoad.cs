using System.Numerics;
using SkiaSharp;
using Tessaro;

namespace Fennoway.Game;

/// <summary>Five lanes that lead over the finish line to the lawn where the medals hang. Heights count from its upper edge.</summary>
static class RaceRoad
{
    public const int Lanes = 5;
    public const float Lane = 124, Width = Lanes * Lane, Height = 826;
    public const float Start = 778, Finish = 234;
    /// <summary>Where the middle of a kart stands.</summary>
    public const float AtStart = Start - 60, BeforeFinish = Finish + 108, AfterFinish = Finish - 54;
    const float Lawn = 120, Square = 15.5f;
    static readonly string[] Pennants = ["#F2323F", "#FFD422", "#2796F7", "#FFFFFF", "#3DB548", "#FF9420"];

    static readonly Picture Picture = Picture.Painted(Width, Height, Paint);

    public static Image Build() => new Node("Road") { Extent = new Vector2(Width, Height) }
        .Add<Image>(image => (image.Picture, image.Catches) = (Picture, false));

    /// <summary>One line for each level, where the nose of the kart comes to stand.</summary>
    public static Picture Marks(int goal) => Picture.Painted(Width, Height, canvas =>
    {
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(72) };
        for (var score = 1; score < goal; score++) canvas.DrawRect(0, HeightOf(score, goal) - 56, Width, 4, paint);
    });

    /// <summary>The middle of a lane, from the middle of the road.</summary>
    public static float XOf(int lane) => (lane - (Lanes - 1) / 2f) * Lane;

    /// <summary>Even steps up to the finish line; whoever has reached the goal stands beyond it.</summary>
    public static float HeightOf(int score, int goal) =>
        score >= goal ? AfterFinish : AtStart + (BeforeFinish - AtStart) / (goal - 1) * score;

    static void Paint(SKCanvas canvas)
    {
        using var corners = new SKRoundRect(new SKRect(0, 0, Width, Height), 25);
        canvas.ClipRoundRect(corners, antialias: true);
        PaintLanes(canvas, Lane, Height);
        for (var lane = 0; lane < Lanes; lane++) PaintArrows(canvas, (lane + 0.5f) * Lane);
        PaintChequers(canvas, Finish, Width, Square, 3);
        using (var start = new SKPaint { Color = SKColors.White }) canvas.DrawRect(0, Start, Width, 9, start);
        PaintLawn(canvas);
        PaintPennants(canvas);
    }

    /// <summary>The first is the player's own, and lighter.</summary>
    public static void PaintLanes(SKCanvas canvas, float width, float height)
    {
        using var paint = new SKPaint { IsAntialias = true };
        for (var lane = 0; lane < Lanes; lane++)
        {
            paint.Color = SKColor.Parse(lane == 0 ? "#DFE6F6" : lane % 2 == 1 ? "#B7C1D9" : "#C1CADF");
            canvas.DrawRect(lane * width, 0, width, height, paint);
        }
        paint.Color = SKColors.White.WithAlpha(200);
        for (var lane = 1; lane < Lanes; lane++)
            for (var y = 0f; y < height; y += 48) canvas.DrawRoundRect(lane * width - 3, y + 12, 6, 26, 3, 3, paint);
    }

    static void PaintLawn(SKCanvas canvas)
    {
        canvas.Save();
        using var path = new SKPathBuilder();
        path.AddRect(new SKRect(-60, -60, Width + 60, Lawn));
        using var lawn = path.Detach();
        new GardenPainter(GroundColors.Of(ThemeType.Normal)).Paint(canvas, lawn);
        // Between the lanes, so that nothing stands behind a medal.
        for (var lane = 0; lane <= Lanes; lane++)
            Plants.Paint(canvas, lane % 2 == 0 ? "bush" : "flowers-pink", new Vector2(lane * Lane, 44 + lane % 3 * 14), 0.95f, ThemeType.Normal);
        canvas.Restore();
    }

    /// <summary>The way to go, as it is painted on a road.</summary>
    static void PaintArrows(SKCanvas canvas, float x)
    {
        using var line = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 12, Color = SKColors.White.WithAlpha(60),
            StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        for (var y = Finish + 112; y < AtStart - 90; y += 112)
            canvas.DrawPoints(SKPointMode.Polygon, [new(x - 22, y + 20), new(x, y), new(x + 22, y + 20)], line);
    }

    /// <summary>On a string over the lawn, from lane to lane.</summary>
    static void PaintPennants(SKCanvas canvas)
    {
        const int each = 5;
        const float step = Lane / each, droop = 15;
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 3, StrokeJoin = SKStrokeJoin.Round };
        for (var i = 0; i < Lanes * each; i++)
        {
            var (left, right) = (On(i), On(i + 1));
            using var path = new SKPathBuilder();
            path.AddPoly([left, right, new((left.X + right.X) / 2, (left.Y + right.Y) / 2 + 24)], true);
            using var pennant = path.Detach();
            (paint.Style, paint.Color) = (SKPaintStyle.StrokeAndFill, SKColor.Parse("#2F3568"));
            canvas.DrawPath(pennant, paint);
            (paint.Style, paint.Color) = (SKPaintStyle.Fill, SKColor.Parse(Pennants[i % Pennants.Length]));
            canvas.DrawPath(pennant, paint);
        }

        static SKPoint On(int i) => new(i * step, 3 + droop * MathF.Sin(i % each * MathF.PI / each));
    }

    /// <summary>A band across the road.</summary>
    public static void PaintChequers(SKCanvas canvas, float top, float width, float square, int rows)
    {
        using var paint = new SKPaint { Color = SKColors.White };
        canvas.DrawRect(0, top, width, rows * square, paint);
        paint.Color = SKColor.Parse("#4A568F");
        for (var row = 0; row < rows; row++)
            for (var x = row % 2 * square; x < width; x += 2 * square) canvas.DrawRect(x, top + row * square, square, square, paint);
    }
}
