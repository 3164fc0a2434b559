using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Beside the picture its outermost colours go on and fade into the dark, so that a wide window has no empty bars.</summary>
sealed class Beside
{
    static readonly SKColor Night = Color.Of("#10163A");

    /// <summary>So few colours one above the other, each from a square of the picture: nothing small is drawn out into a line.</summary>
    const int Rows = 9;
    /// <summary>Frames. What moves at the edge may be followed a little late.</summary>
    const int Pause = 4;

    SKRectI waiting;
    int last;

    /// <summary>Only where the picture has changed at that edge, unless nothing of the last frame is left.</summary>
    public void Paint(SKCanvas canvas, SKRectI picture, Changes changes)
    {
        if (canvas.Surface is not { } surface) return;
        var isNew = changes.IsNew;
        if (!changes.IsEmpty) waiting = waiting.IsEmpty ? changes.Area.Bounds : SKRectI.Union(waiting, changes.Area.Bounds);
        if (waiting.IsEmpty || Frame.Number - last < Pause && !isNew) return;
        last = Frame.Number;
        var square = picture.Height / Rows;
        if (waiting.Left < picture.Left + square || isNew) changes.AddDrawn(Paint(surface, picture.Left, 0, picture with { Right = picture.Left + square }));
        if (waiting.Right > picture.Right - square || isNew) changes.AddDrawn(Paint(surface, picture.Right, (int)Screen.Window.X, picture with { Left = picture.Right - square }));
        waiting = default;
    }

    static SKRectI Paint(SKSurface surface, int near, int far, SKRectI edge)
    {
        using var outermost = surface.Snapshot(edge);
        using var few = Shrink(surface, outermost);
        using var colors = few.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), SKMatrix.CreateScale(1, edge.Height / (float)Rows));
        using var dusk = SKShader.CreateLinearGradient(new SKPoint(near, 0), new SKPoint(far, 0), [Night.WithAlpha(50), Night.WithAlpha(235)], SKShaderTileMode.Clamp);
        using var both = SKShader.CreateCompose(colors, dusk);
        // Without dither so slow a change shows in stripes.
        using var paint = new SKPaint { Shader = both, IsDither = true };
        var side = SKRectI.Create(Math.Min(near, far), edge.Top, Math.Abs(far - near), edge.Height);
        surface.Canvas.DrawRect(side, paint);
        return side;
    }

    /// <summary>Where the window's pixels are, so that a graphics card need not give them back.</summary>
    static SKImage Shrink(SKSurface window, SKImage edge)
    {
        var size = new SKImageInfo(1, Rows);
        var card = window.Context as GRContext;
        using var small = card == null ? SKSurface.Create(size) : SKSurface.Create(card, true, size);
        // To shrink any other image, the card makes a copy of it, and keeps that until its memory is full.
        using var copy = card == null ? null : edge.ToTextureImage(card, mipmapped: true);
        small.Canvas.DrawImage(copy ?? edge, SKRect.Create(1, Rows), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return small.Snapshot();
    }
}
