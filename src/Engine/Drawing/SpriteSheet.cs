using SkiaSharp;

namespace Fennoway.Engine;

/// One image that holds many sprites, so that most of a screen is drawn from the same texture.
sealed class SpriteSheet
{
    readonly SKBitmap pixels;
    readonly SKPixmap memory;
    SKImage? image;
    int x, y, rowHeight;

    public SpriteSheet(int width, int height)
    {
        // Clear from the start, without being touched: what is never drawn on takes no memory.
        pixels = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul), SKBitmapAllocFlags.ZeroPixels);
        memory = pixels.PeekPixels();
    }

    public List<Sprite> Sprites { get; } = [];
    /// Takes more sprites; a large drawing has a sheet to itself.
    public bool IsShared { get; set; }
    public int Bytes => pixels.ByteCount;

    /// The present content. A new one after each sprite that was added, because the graphics card keeps a copy by its identity.
    public SKImage Image => image ??= SKImage.FromPixels(memory);

    /// The upper left corner of a free place, in rows from left to right.
    public SKPointI? Room(int width, int height)
    {
        if (x + width > pixels.Width) (x, y, rowHeight) = (0, y + rowHeight, 0);
        if (width > pixels.Width || y + height > pixels.Height) return null;
        var place = new SKPointI(x, y);
        (x, rowHeight) = (x + width, Math.Max(rowHeight, height));
        return place;
    }

    /// Its pixels come when it is painted.
    public Sprite Add(int number, SKRectI source, SKPoint zero, float scale, Action<SKCanvas> draw)
    {
        image?.Dispose();
        image = null;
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

    public void Paint(Sprite sprite)
    {
        using (sprite.Notes) Strips.Paint(memory, sprite.Source, sprite.Notes!);
        sprite.Notes = null;
    }

    /// The last frame in which anything of it was seen.
    public int LastUsed => Sprites.Max(s => s.LastUsed);

    /// The share of its pixels that was seen since that frame.
    public float Busy(int since)
    {
        long busy = 0;
        foreach (var s in Sprites)
            if (s.LastUsed >= since) busy += s.Source.Width * s.Source.Height;
        return busy / (float)(pixels.Width * pixels.Height);
    }

    public void Free()
    {
        foreach (var s in Sprites) s.IsGone = true;
        image?.Dispose();
        memory.Dispose();
        pixels.Dispose();
    }
}
