using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Turns drawings into pixels once and keeps them on sheets, within a bound of memory.</summary>
sealed class Sprites : IDisposable
{
    const int KeptFrames = 120;
    /// <summary>Enough for the pages, popups and boards between which a player goes to and fro: what is drawn anew makes its first frame
    /// long.</summary>
    const long LeastBytes = 32 << 20;

    /// <summary>A shadow that is blurred by so many pixels looks the same when it is drawn larger.</summary>
    const float SoftPixels = 2;

    readonly record struct Key(Picture Picture, float Scale, float Blur, Color Color);

    readonly Dictionary<Key, Sprite> pictures = [];
    readonly List<SpriteSheet> sheets = [];
    readonly List<Sprite> unpainted = [];
    readonly PaintQueue queue = new();
    long bytes;

    /// <summary>Counts the frames drawn.</summary>
    public int Frame { get; private set; }
    /// <summary>How many were turned into pixels so far.</summary>
    public int Made { get; private set; }

    public Sprite Of(Picture picture, float scale) =>
        Kept(new Key(picture, Round(scale), 0, default), static k => (SKRect.Create(k.Picture.Size.X, k.Picture.Size.Y), k.Picture.Draw));

    /// <summary>The picture's silhouette in one colour, blurred by so many units of the picture.</summary>
    public Sprite ShadowOf(Picture picture, float scale, float blur, Color color) =>
        Kept(new Key(picture, Round(MathF.Min(scale, SoftPixels / blur)), Round(blur), color), static k =>
        {
            var reach = SKRect.Create(k.Picture.Size.X, k.Picture.Size.Y);
            reach.Inflate(k.Blur * 3, k.Blur * 3);
            return (reach, canvas =>
            {
                using var drop = SKImageFilter.CreateDropShadowOnly(0, 0, k.Blur, k.Blur, k.Color);
                using var paint = new SKPaint { ImageFilter = drop };
                canvas.SaveLayer(paint);
                k.Picture.Draw(canvas);
                canvas.Restore();
            });
        });

    Sprite Kept(Key key, Func<Key, (SKRect, Action<SKCanvas>)> drawing)
    {
        if (pictures.TryGetValue(key, out var known) && !known.IsGone) return Use(known);
        var (reach, draw) = drawing(key);
        return pictures[key] = Make(reach, key.Scale, draw);
    }

    public Sprite Use(Sprite sprite)
    {
        if (sprite.Notes != null) unpainted.Add(sprite);
        sprite.LastUsed = Frame;
        return sprite;
    }

    /// <summary>Draws what lies within the reach, in units, at so many pixels a unit.</summary>
    public Sprite Make(SKRect reach, float scale, Action<SKCanvas> draw)
    {
        Made++;
        // Whole pixels around (0, 0), so that a sprite at rest is copied without being smoothed.
        int left = (int)MathF.Floor(reach.Left * scale) - 1, top = (int)MathF.Floor(reach.Top * scale) - 1;
        int width = (int)MathF.Ceiling(reach.Right * scale) + 1 - left, height = (int)MathF.Ceiling(reach.Bottom * scale) + 1 - top;
        var (sheet, at) = Room(Math.Max(width, 1), Math.Max(height, 1));
        var sprite = sheet.Add(Made, SKRectI.Create(at.X, at.Y, width, height), new SKPoint(at.X - left, at.Y - top), scale, draw);
        return Use(sprite);
    }

    /// <summary>Turns all that was asked for into pixels. Before this nothing of it may be drawn.</summary>
    public void Paint()
    {
        queue.Paint(unpainted);
        unpainted.Clear();
    }

    /// <summary>What is asked for in there is going to be seen a little later. Completes when it is painted.</summary>
    public Task PaintLater(Action<Sprites> ask)
    {
        ask(this);
        var painting = queue.PaintLater(unpainted);
        unpainted.Clear();
        return painting;
    }

    /// <summary>After a frame was drawn, which began then.</summary>
    public void EndFrame(long began) => queue.Go(began);

    (SpriteSheet, SKPointI) Room(int width, int height)
    {
        // Sheets grow with the window, so that about as many drawings find room on one.
        var side = Screen.Scale <= 1 ? 1024 : 2048;
        if (width > side / 2 || height > side / 2) return (NewSheet(width, height), default);
        // Between two lies a clear line: some drawings fill their whole place, border and all, and would shine out of the other's edge.
        (width, height) = (width + 1, height + 1);
        foreach (var sheet in sheets)
            if (sheet.IsShared && sheet.Room(width, height) is { } place) return (sheet, place);
        var added = NewSheet(side, side);
        added.IsShared = true;
        return (added, added.Room(width, height)!.Value);
    }

    SpriteSheet NewSheet(int width, int height)
    {
        var sheet = new SpriteSheet(width, height);
        sheets.Add(sheet);
        bytes += sheet.Bytes;
        return sheet;
    }

    /// <summary>Before a frame is drawn: nothing that was drawn earlier is still on its way to the graphics card.</summary>
    public void BeginFrame(long pixelsOfWindow)
    {
        Frame++;
        var most = Math.Max(LeastBytes, pixelsOfWindow * 4 * 13);
        if (bytes > most) Tidy(most);
    }

    /// <summary>Frees sheets of which little is still seen, those first that were not seen for longest.
    /// What is still seen of them is drawn anew elsewhere: that is done only as far as it must be.</summary>
    void Tidy(long most)
    {
        var idle = sheets.Where(sheet => sheet.Busy(Frame - KeptFrames) <= 0.3f).OrderBy(sheet => sheet.LastUsed).ToArray();
        if (idle.Length == 0) return;
        foreach (var sheet in idle)
        {
            if (bytes <= (sheet.LastUsed < Frame - KeptFrames ? most * 3 / 4 : most)) break;
            bytes -= sheet.Bytes;
            sheets.Remove(sheet);
            sheet.Free();
        }
        foreach (var (key, sprite) in pictures)
            if (sprite.IsGone) pictures.Remove(key);
    }

    static float Round(float value) => MathF.Round(value * 4096) / 4096;

    public void Dispose()
    {
        foreach (var sheet in sheets) sheet.Free();
        sheets.Clear();
        pictures.Clear();
        bytes = 0;
    }
}
