using System.Numerics;
using SkiaSharp;

namespace Tessaro;

/// <summary>Waves that run from the remote control to what it opens.</summary>
static class RemoteSignal
{
    public const float Seconds = 0.2f;
    const int Waves = 3;
    const float Between = 0.03f, BeforeEverything = -150;

    static readonly Picture Wave = Picture.Painted(56, 24, canvas =>
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 6, StrokeCap = SKStrokeCap.Round, Color = SKColor.Parse("#FF4F93"),
        };
        canvas.DrawArc(new SKRect(4, 4, 52, 52), 215, 110, false, paint);
    });

    public static void Send(Node board, Vector3 start, Vector3 end)
    {
        var turn = MathF.Atan2(end.Y - start.Y, end.X - start.X) * 180 / MathF.PI - 90;
        for (var i = 0; i < Waves; i++)
        {
            var wave = new Node("Wave", board) { Extent = Wave.Size, LocalAngles = new Vector3(0, 0, turn), Position = start with { Z = BeforeEverything } };
            wave.Add<Image>(image => (image.Picture, image.Catches) = (Wave, false));
            wave.MoveWorldTo(end with { Z = BeforeEverything }, Seconds - (Waves - 1) * Between, Ease.Linear).After(i * Between).OnComplete(wave.Destroy);
        }
    }
}
