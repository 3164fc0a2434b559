using SkiaSharp;
using Tessaro;

namespace Fennoway.Game;

/// Karts that drive up and down a winding road, until the game has something to show.
public sealed class DrivingKarts : Component
{
    const float Width = 880, Height = 1560, Swing = 58, Lane = 42, Row = 250;

    readonly List<(Node Kart, float Start, float Speed, float Side)> karts = [];

    public static Node Build() => new Node(nameof(DrivingKarts)).Fill().Holds(
        new Node("Ground") { Extent = new(Width, Height) }.Add<Image>(ground => ground.Picture = Picture.Painted(Width, Height, PaintGround)).Node,
        new Node("Karts").Fill().Add<DrivingKarts>().Node,
        Kit.Art("tree-a", 1.2f, Shade.Tall).At(-270, 420),
        Kit.Art("tree-b", 1, Shade.Tall).At(-210, 350),
        Kit.Art("house", 1.5f, Shade.High).At(250, 180),
        Kit.Art("tree-pink", 1.25f, Shade.Tall).At(290, 30),
        Kit.Art("pond", 1.1f, Shade.Low).At(-250, -40),
        Kit.Art("tree-a", 1.1f, Shade.Tall).At(260, -380),
        Kit.Art("tree-pink", 1, Shade.Tall).At(-260, -440));

    protected override void WhenCreated()
    {
        for (var i = 0; i < 9; i++)
        {
            var isUp = i % 2 == 0;
            var color = (ColorIndex)i;
            var kart = isUp ? Kit.KartUp(color, 1.1f, Shade.High) : Kit.Kart(color, 1.1f, Shade.High);
            Node.Holds(kart);
            karts.Add((kart.Node, i * 377, isUp ? 230 : -190, isUp ? 1 : -1));
        }
    }

    protected override void EachFrame()
    {
        foreach (var (kart, start, speed, side) in karts)
        {
            var way = start + speed * (float)Frame.Time;
            var length = Height + 200;
            var y = way - MathF.Floor(way / length) * length - length / 2;
            var slope = Swing * MathF.PI / Row * MathF.Sin(MathF.PI * y / Row);
            var (sin, cos) = MathF.SinCos(MathF.Atan(slope));
            kart.At(Road(y) + side * Lane * cos, y - side * Lane * sin);
            kart.LocalAngles = new(0, 0, -MathF.Atan(slope) * 180 / MathF.PI);
        }
    }

    static float Road(float y) => -Swing * MathF.Cos(MathF.PI * y / Row);

    static void PaintGround(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.Parse("#ABDF8B") };
        canvas.DrawColor(SKColor.Parse("#A3DA82"));
        canvas.Save();
        canvas.RotateDegrees(35);
        for (var x = 0; x < 1800; x += 104) canvas.DrawRect(x, -900, 52, 2600, paint);
        canvas.Restore();

        using var line = new SKPathBuilder();
        line.AddPoly([.. Enumerable.Range(-5, 170).Select(i => new SKPoint(Width / 2 + Road(Height / 2 - i * 10), i * 10))], false);
        using var road = line.Detach();
        paint.Style = SKPaintStyle.Stroke;
        foreach (var (width, color) in new[] { (192, "#C9B2B4"), (186, "#FFF5E4"), (170, "#BBC4DA"), (124, "#C6CEE1") })
        {
            (paint.StrokeWidth, paint.Color) = (width, SKColor.Parse(color));
            canvas.DrawPath(road, paint);
        }
        using var dash = SKPathEffect.CreateDash([26, 36.5f], 8);
        (paint.PathEffect, paint.StrokeCap, paint.StrokeWidth, paint.Color) = (dash, SKStrokeCap.Round, 9, SKColors.White);
        canvas.DrawPath(road, paint);
    }
}
