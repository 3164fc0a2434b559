using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>One image that holds many sprites, so that most of a screen is drawn from the same texture.</summary>
sealed class SpriteSheet
{
    readonly SKBitmap pixels;
    readonly SKPixmap memory;
    readonly List<(int X, int Y, int Height)> rows = [];
    SKImage? image;
    int bottom;

    public SpriteSheet(int width, int height)
    {
        // Clear from the start, without being touched: what is never drawn on takes no memory.
        pixels = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul), SKBitmapAllocFlags.ZeroPixels);
        memory = pixels.PeekPixels();
    }

    public List<Sprite> Sprites { get; } = [];
    /// <summary>Takes more sprites; a large drawing has a sheet to itself.</summary>
    public bool IsShared { get; set; }
    public int Bytes => pixels.ByteCount;

    /// <summary>The present content. A new one after each sprite that was painted, because the graphics card keeps a copy by its identity.</summary>
    public SKImage Image => image ??= SKImage.FromPixels(memory);

    /// <summary>The upper left corner of a free place, in the lowest row that is high enough. One that is far too high is taken only where no other
    /// can begin.</summary>
    public SKPointI? Room(int width, int height)
    {
        var best = -1;
        for (var i = 0; i < rows.Count; i++)
            if (rows[i].Height >= height && rows[i].X + width <= pixels.Width && (best < 0 || rows[i].Height < rows[best].Height)) best = i;
        if ((best < 0 || rows[best].Height > height * 1.4f) && bottom + height <= pixels.Height && width <= pixels.Width)
        {
            best = rows.Count;
            rows.Add((0, bottom, Math.Min(height + height / 8, pixels.Height - bottom)));
            bottom += rows[best].Height;
        }
        if (best < 0) return null;
        var row = rows[best];
        rows[best] = row with { X = row.X + width };
        return new SKPointI(row.X, row.Y);
    }

    /// <summary>Its pixels come when it is painted.</summary>
    public Sprite Add(int number, SKRectI source, SKPoint zero, float scale, Action<SKCanvas> draw)
    {
        var notes = Strips.Note(source, canvas =>
        {
            canvas.Translate(zero.X, zero.Y);
            canvas.Scale(scale);
            try { draw(canvas); }
            catch (Exception e) { Log.Exception(e); } // it is missing from the screen, which goes on without it
        });
        var sprite = new Sprite { Number = number, Sheet = this, Source = source, Zero = zero, Scale = scale, Notes = notes };
        Sprites.Add(sprite);
        return sprite;
    }

    public void Paint(Sprite sprite, SKRectI strip) => Strips.PaintOne(memory, strip, sprite.Notes!);

    /// <summary>Its content has changed.</summary>
    public void Renew()
    {
        image?.Dispose();
        image = null;
    }

    /// <summary>The last frame in which anything of it was seen.</summary>
    public int LastUsed => Sprites.Max(s => s.LastUsed);

    /// <summary>The share of what is on it that was seen since that frame.</summary>
    public float Busy(int since)
    {
        long busy = 0, all = 0;
        foreach (var s in Sprites)
        {
            var size = s.Source.Width * s.Source.Height;
            all += size;
            if (s.LastUsed >= since) busy += size;
        }
        return busy / (float)all;
    }

    public void Free()
    {
        foreach (var s in Sprites) s.Drop();
        image?.Dispose();
        memory.Dispose();
        pixels.Dispose();
    }
}
