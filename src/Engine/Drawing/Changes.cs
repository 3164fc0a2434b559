using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Where a canvas differs from the last frame that was drawn on it. Most of a screen rests, and is left as it is.</summary>
sealed class Changes
{
    /// <summary>Pixels. Small neighbours make one field, which is quicker to draw than many.</summary>
    const int Raster = 16;
    /// <summary>Units of the picture. Small things may move so far from one frame that is drawn to the next.</summary>
    const float LongestStep = 5;
    /// <summary>Twenty pictures a second are enough for the slowest.</summary>
    const int MostRests = 2;

    readonly SKRegion area = new();
    List<Graphic> seen = [], before = [];
    SKCanvas? canvas;
    SKRectI window;
    int frame, highest, rests, restsLeft;
    float way;
    bool keepsPixels, isWhole;

    public bool IsEmpty => area.IsEmpty;
    /// <summary>Nothing of the last frame is left on the canvas.</summary>
    public bool IsNew { get; private set; }
    public SKRegion Area => area;
    /// <summary>At most so many have changed.</summary>
    public long Pixels { get; private set; }

    /// <summary>While little differs and nothing moves far, some frames are left out: what begins to move may be seen a thirtieth of a second
    /// later.</summary>
    public bool Rest()
    {
        if (restsLeft == 0 || canvas == null) return false;
        restsLeft--;
        rests++;
        area.SetEmpty();
        return true;
    }

    public void Begin(SKCanvas onto)
    {
        var size = SKRectI.Create((int)Screen.Window.X, (int)Screen.Window.Y);
        isWhole = IsNew = onto != canvas || size != window;
        if (onto != canvas) (canvas, keepsPixels) = (onto, onto.Surface != null && onto.Context == null);
        (window, highest, way) = (size, -1, 0);
        frame++;
        Pixels = isWhole ? (long)size.Width * size.Height : 0;
        (seen, before) = (before, seen);
        seen.Clear();
        if (isWhole) area.SetRect(window);
        else area.SetEmpty();
    }

    /// <summary>All that is seen, from the farthest to the nearest.</summary>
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
        if (keepsPixels || area.IsEmpty) return;
        // A graphics card shows its pictures in turns, so there nothing of the last one can be relied on.
        DrawAll();
        IsNew = true;
    }

    /// <summary>Drawn there, beside what the graphics show.</summary>
    public void AddDrawn(SKRectI part) => area.Op(part, SKRegionOperation.Union);

    public void Clip(SKCanvas onto)
    {
        if (!isWhole) onto.ClipRegion(area);
    }

    /// <summary>Somebody else has drawn on the canvas.</summary>
    public void Forget() => canvas = null;

    public bool Touch(Graphic graphic) => graphic.Shown.Frame == frame && (isWhole || area.Intersects(graphic.Shown.Area));

    void Add(SKRectI part)
    {
        if (part.IsEmpty || isWhole || area.Contains(part)) return;
        Pixels += (long)part.Width * part.Height;
        if (Pixels < (long)window.Width * window.Height) area.Op(part, SKRegionOperation.Union);
        else DrawAll();
    }

    /// <summary>Sooner done than working out what little could stay.</summary>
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
