using SkiaSharp;

namespace Fennoway.Engine;

/// A drawing that another thread turns into pixels. It is noted down first, as what it is made of belongs to the main thread.
public sealed class PaintingAhead
{
    readonly SKPicture notes;
    readonly float scale;
    Task<SKImage>? pixels;

    public PaintingAhead(float width, float height, float scale, Action<SKCanvas> draw)
    {
        this.scale = scale;
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(SKRect.Create(width, height)));
        notes = recorder.EndRecording();
        var size = new SKSizeI((int)MathF.Ceiling(width * scale), (int)MathF.Ceiling(height * scale));
        pixels = Task.Run(() => Paint(size));
    }

    /// Whether only a copy is left to make.
    public bool IsReady => pixels is { IsCompletedSuccessfully: true };

    public bool IsPainting => pixels is { IsCompleted: false };

    SKImage Paint(SKSizeI size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using var pixels = surface.PeekPixels();
        using var scaled = Strips.Note(pixels.Rect, canvas =>
        {
            canvas.Scale(scale);
            canvas.DrawPicture(notes);
        });
        Strips.Paint(pixels, pixels.Rect, scaled);
        return surface.Snapshot();
    }

    /// Copies the pixels once. When they are not there yet, or the window has another size by now, it draws anew.
    public void Draw(SKCanvas canvas)
    {
        var place = canvas.TotalMatrix;
        var isCopy = IsReady && MathF.Abs(place.ScaleX / scale - 1) < 0.001f;
        using var image = isCopy ? pixels!.GetAwaiter().GetResult() : null;
        pixels = null;
        if (image == null)
        {
            canvas.DrawPicture(notes);
            return;
        }
        canvas.Save();
        canvas.SetMatrix(SKMatrix.CreateTranslation(place.TransX, place.TransY));
        canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        canvas.Restore();
    }
}
