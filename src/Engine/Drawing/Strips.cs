using SkiaSharp;

namespace Fennoway.Engine;

/// Large drawings in plain memory, on all cores: what is to be drawn is noted down first, then each core plays it into strips of its own.
static class Strips
{
    const int LeastHeight = 64;

    public static SKPicture Note(SKRect area, Action<SKCanvas> draw)
    {
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(area, useRTree: true));
        return recorder.EndRecording();
    }

    public static void Paint(SKPixmap pixels, SKRectI part, SKPicture notes)
    {
        var count = Math.Clamp(part.Height / LeastHeight, 1, Environment.ProcessorCount * 2);
        if (count == 1) PaintStrip(0);
        else Parallel.For(0, count, PaintStrip);

        // All see the whole memory, so that a drawing comes out the same wherever a strip cuts it.
        void PaintStrip(int number)
        {
            using var surface = SKSurface.Create(pixels);
            surface.Canvas.ClipRect(new SKRect(part.Left, Edge(number), part.Right, Edge(number + 1)));
            surface.Canvas.DrawPicture(notes);
        }

        int Edge(int number) => part.Top + part.Height * number / count;
    }
}
