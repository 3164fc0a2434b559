using SkiaSharp;

namespace Fennoway.Engine;

/// Where a canvas differs from the last frame that was drawn on it. Most of a screen rests, and is left as it is.
sealed class Changes
{
    /// Pixels. Small neighbours make one field, which is quicker to draw than many.
    const int Raster = 16;
    /// Units of the picture. Small things may move so far from one frame that is drawn to the next.
    const float LongestStep = 5;
    /// Twenty pictures a second are enough for the slowest.
    const int MostRests = 2;

    readonly SKRegion area = new();
    List<Graphic> seen = [], before = [];
    SKCanvas? canvas;
    SKRectI window;
    int frame, highest, rests, restsLeft;
    float way;
    bool keepsPixels, isWhole;

    public bool IsEmpty => area.IsEmpty;
    /// Nothing of the last frame is left on the canvas.
    public bool IsNew { get; private set; }
    public SKRegion Area => area;
    /// At most so many have changed.
    public long Pixels { get; private set; }

    /// While little differs and nothing moves far, some frames are left out: what begins to move may be seen a thirtieth of a second later.
    public bool Rest()
    {
        if (restsLeft == 0 || canvas == null) return false;
        restsLeft--;
        rests++;
        area.SetEmpty();
        return true;
    }

    /// A graphics card shows its pictures in turns, so there nothing of the last one can be relied on.
    public void Begin(SKCanvas onto)
    {
        var size = SKRectI.Create((int)Screen.Window.X, (int)Screen.Window.Y);
        isWhole = IsNew = onto != canvas || size != window || !keepsPixels;
        if (onto != canvas) (canvas, keepsPixels) = (onto, onto.Surface != null && onto.Context == null);
        (window, highest, way) = (size, -1, 0);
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
        way = MathF.Max(way, graphic.Way);
        if (wasSeen) Add(last.Area);
        Add(now.Area);
    }

    public void End()
    {
        if (!isWhole)
            foreach (var graphic in before)
                if (graphic.Shown.Frame != frame) Add(graphic.Shown.Area);
        var isCalm = !isWhole && Pixels < (long)window.Width * window.Height / 4;
        restsLeft = isCalm ? (int)Math.Clamp(LongestStep * Screen.Scale * (1 + rests) / way - 1, 0, MostRests) : 0;
        rests = 0;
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
