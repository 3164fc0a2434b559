using SkiaSharp;

namespace Fennoway.Engine;

/// Where a canvas differs from the last frame that was drawn on it. Most of a screen rests, and is left as it is.
sealed class Changes
{
    /// Pixels. Small neighbours make one field, which is quicker to draw than many.
    const int Raster = 16;
    /// Units of the picture. What moves by no more in a frame looks the same at half the rate, as long as it is small.
    const float SlowWay = 2.5f;

    readonly SKRegion area = new();
    List<Graphic> seen = [], before = [];
    SKCanvas? canvas;
    SKRectI window;
    int frame, highest;
    float slowWay;
    bool keepsPixels, isWhole, isQuick, hasRested;

    public bool IsEmpty => area.IsEmpty;
    /// Little differs from the frame before, and nothing has moved far.
    bool IsCalm => canvas != null && !isWhole && !isQuick && Pixels < (long)window.Width * window.Height / 4;
    /// Nothing of the last frame is left on the canvas.
    public bool IsNew { get; private set; }
    public SKRegion Area => area;
    /// At most so many have changed.
    public long Pixels { get; private set; }

    /// After a calm frame the next is left out: what begins to move may be seen a sixtieth of a second later.
    public bool Rest()
    {
        if (hasRested || !IsCalm) return false;
        area.SetEmpty();
        return hasRested = true;
    }

    /// A graphics card shows its pictures in turns, so there nothing of the last one can be relied on.
    public void Begin(SKCanvas onto)
    {
        var size = SKRectI.Create((int)Screen.Window.X, (int)Screen.Window.Y);
        isWhole = IsNew = onto != canvas || size != window || !keepsPixels;
        if (onto != canvas) (canvas, keepsPixels) = (onto, onto.Surface != null && onto.Context == null);
        (window, highest, isQuick) = (size, -1, false);
        slowWay = SlowWay * Screen.Scale * (hasRested ? 2 : 1);
        hasRested = false;
        frame++;
        Pixels = isWhole ? (long)size.Width * size.Height : 0;
        (seen, before) = (before, seen);
        seen.Clear();
        if (isWhole) area.SetRect(window);
        else area.SetEmpty();
    }

    /// All that is seen, from the farthest to the nearest.
    public void Note(in DrawItem item)
    {
        var graphic = item.Graphic;
        var last = graphic.Shown;
        var now = new Showing(frame, seen.Count, graphic.LookOf(item), Around(graphic.OnWindow));
        seen.Add(graphic);
        graphic.Shown = now;
        if (isWhole) return;
        var wasSeen = last.Frame == frame - 1;
        // What was behind one that it lies over now is drawn anew; all others are still in their order.
        if (wasSeen && last.Look == now.Look && last.Area == now.Area && last.Order > highest)
        {
            highest = last.Order;
            return;
        }
        isQuick |= graphic.Way > slowWay;
        if (wasSeen) Add(last.Area);
        Add(now.Area);
    }

    public void End()
    {
        if (isWhole) return;
        foreach (var graphic in before)
            if (graphic.Shown.Frame != frame) Add(graphic.Shown.Area);
    }

    /// Drawn there, beside what the graphics show.
    public void AddDrawn(SKRectI part) => area.Op(part, SKRegionOperation.Union);

    public void Clip(SKCanvas onto)
    {
        if (!isWhole) onto.ClipRegion(area);
    }

    /// Somebody else has drawn on the canvas.
    public void Forget() => canvas = null;

    public bool Touch(Graphic graphic) => graphic.Shown.Frame == frame && (isWhole || area.Intersects(graphic.Shown.Area));

    void Add(SKRectI part)
    {
        if (part.IsEmpty || isWhole || area.Contains(part)) return;
        Pixels += (long)part.Width * part.Height;
        if (Pixels < (long)window.Width * window.Height) area.Op(part, SKRegionOperation.Union);
        else DrawAll();
    }

    /// Sooner done than working out what little could stay.
    void DrawAll()
    {
        isWhole = true;
        area.SetRect(window);
    }

    SKRectI Around(SKRect place)
    {
        // Smoothed edges lie a little further out.
        place.Inflate(2, 2);
        place.Intersect(window);
        if (place.IsEmpty) return SKRectI.Empty;
        return new SKRectI(
            (int)place.Left / Raster * Raster, (int)place.Top / Raster * Raster,
            ((int)place.Right + Raster) / Raster * Raster, ((int)place.Bottom + Raster) / Raster * Raster);
    }
}
