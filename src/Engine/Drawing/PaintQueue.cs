using System.Diagnostics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Turns sprites into pixels, on all cores: at once what a frame is about to draw, and what is wanted later bit by bit,
/// in the time that frames leave.</summary>
sealed class PaintQueue
{
    /// <summary>Of a frame, from when its drawing began.</summary>
    static readonly TimeSpan Share = TimeSpan.FromMilliseconds(8);

    readonly record struct Strip(Sprite Sprite, SKRectI Area);

    readonly List<Strip> strips = [];
    readonly Queue<Sprite> later = [];
    readonly Queue<(Sprite Last, TaskCompletionSource Done)> promises = [];

    public void Paint(List<Sprite> sprites)
    {
        foreach (var sprite in sprites)
            while (sprite.NextStrip() is { Height: > 0 } area) strips.Add(new Strip(sprite, area));
        PaintStrips();
    }

    /// <summary>Completes when all of them are there.</summary>
    public Task PaintLater(IReadOnlyCollection<Sprite> sprites)
    {
        if (sprites.Count == 0) return Task.CompletedTask;
        foreach (var sprite in sprites) later.Enqueue(sprite);
        var done = new TaskCompletionSource();
        promises.Enqueue((sprites.Last(), done));
        return done.Task;
    }

    /// <summary>Always something, so that it comes to an end also on a machine that has no time to spare.</summary>
    public void Go(long frameBegan)
    {
        // Who steps frame by frame wants each of them to come out the same, however long it takes.
        var isPatient = Run.Get<Clock.State>().Stepped;
        while (later.Count > 0)
        {
            TakeRound();
            PaintStrips();
            while (promises.TryPeek(out var promise) && promise.Last.Notes == null) promises.Dequeue().Done.SetResult();
            if (!isPatient && Stopwatch.GetElapsedTime(frameBegan) > Share) return;
        }
    }

    /// <summary>A strip for each core.</summary>
    void TakeRound()
    {
        while (strips.Count < Environment.ProcessorCount && later.TryPeek(out var sprite))
        {
            if (sprite.NextStrip() is { Height: > 0 } area) strips.Add(new Strip(sprite, area));
            else later.Dequeue();
        }
    }

    void PaintStrips()
    {
        try
        {
            if (strips.Count == 1) Paint(strips[0]);
            else if (strips.Count > 1) Parallel.ForEach(strips, Paint);
        }
        finally
        {
            // What fails is not tried again in each frame.
            foreach (var strip in strips) strip.Sprite.Finish();
            strips.Clear();
        }
    }

    static void Paint(Strip strip) => strip.Sprite.Sheet.Paint(strip.Sprite, strip.Area);
}
