using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Large drawings in plain memory, on all cores: what is to be drawn is noted down first, then each core plays it into strips of its
/// own.</summary>
static class Strips
{
    const int LeastHeight = 64;
    /// <summary>So few are painted in some milliseconds, also where much lies over each other.</summary>
    const int FewPixels = 50_000;

    public static SKPicture Note(SKRect area, Action<SKCanvas> draw)
    {
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(area, useRTree: true));
        return recorder.EndRecording();
    }

    /// <summary>The upper end of what is left of an area; the last one is a little higher rather than followed by a small one.</summary>
    public static SKRectI First(SKRectI area)
    {
        var height = Math.Max(FewPixels / area.Width, 16);
        return area with { Bottom = area.Height < 2 * height ? area.Bottom : area.Top + height };
    }

    public static void Paint(SKPixmap pixels, SKRectI area, SKPicture notes)
    {
        var count = Math.Clamp(area.Height / LeastHeight, 1, Environment.ProcessorCount * 4);
        if (count == 1) PaintOne(pixels, area, notes);
        else Parallel.For(0, count, number => PaintOne(pixels, area with { Top = Edge(number), Bottom = Edge(number + 1) }, notes));

        int Edge(int number) => area.Top + area.Height * number / count;
    }

    /// <summary>All see the whole memory, so that a drawing comes out the same wherever a strip cuts it.</summary>
    public static void PaintOne(SKPixmap pixels, SKRectI strip, SKPicture notes)
    {
        using var surface = SKSurface.Create(pixels);
        surface.Canvas.ClipRect(strip);
        surface.Canvas.DrawPicture(notes);
    }
}
