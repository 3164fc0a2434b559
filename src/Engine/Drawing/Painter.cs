using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Walks the draw list: first everything is turned into pixels that isn't yet, then all is drawn where something has changed.
/// In this order the sheets change at most once a frame, and the graphics card gets each only once.</summary>
sealed class Painter
{
    static readonly SKColor Bars = Color.Of("#20264F"), Ground = Color.Of("#2F3568");

    /// <summary>Pixels. Fewer are soon drawn by one core, which costs less than to share them out.</summary>
    const int Many = 300_000;

    readonly ScopeStack scopes = new();
    readonly Changes changes = new();
    readonly Beside beside = new();

    /// <summary>Where the canvas differs from the last frame.</summary>
    public SKRegion Changed => changes.Area;

    /// <summary>This frame need not be painted.</summary>
    public bool Rests() => changes.Rest();

    /// <summary>The next canvas is drawn from its first to its last pixel, whatever it shows.</summary>
    public void Forget() => changes.Forget();

    public void Paint(SKCanvas canvas, bool atRest)
    {
        var sprites = Run.Get<Sprites>();
        sprites.BeginFrame((long)(Screen.Window.X * Screen.Window.Y));
        var items = DrawList.Now().Span;
        var toPixels = Screen.ToPixels;

        changes.Begin(canvas);
        foreach (ref readonly var item in items[Hidden(items)..])
        {
            if (!IsSeen(item)) continue;
            try { item.Graphic.Settle(Flat.Join(toPixels, item.Place), atRest, sprites); }
            catch (Exception e) { Log.Exception(e); }
            changes.Note(item);
        }
        changes.End();
        sprites.Paint();
        if (!changes.IsEmpty && !DrawOnAllCores(canvas)) Draw(canvas);
        if (Screen.Pixels is { Left: > 0 } picture) beside.Paint(canvas, picture, changes);
    }

    /// <summary>Only in plain memory: a graphics card needs no help.</summary>
    bool DrawOnAllCores(SKCanvas canvas)
    {
        if (changes.Pixels < Many || canvas.Surface is not { } surface) return false;
        using var pixels = surface.PeekPixels();
        if (pixels == null) return false;
        var area = changes.Area.Bounds;
        using var notes = Strips.Note(area, Draw);
        // Through the canvas itself, so that its surface knows: a snapshot that it still has is out of date.
        canvas.Save();
        canvas.ClipRect(SKRect.Create(area.Left, area.Top, 1, 1));
        canvas.DrawPicture(notes);
        canvas.Restore();
        Strips.Paint(pixels, area, notes);
        return true;
    }

    void Draw(SKCanvas canvas)
    {
        var items = Run.Get<DrawList>().Span;
        var toPixels = Screen.ToPixels;
        var before = canvas.SaveCount;
        canvas.Save();
        changes.Clip(canvas);
        if (changes.IsNew) canvas.Clear(Bars);
        canvas.ClipRect(Screen.Pixels);
        canvas.Clear(Ground);
        scopes.Begin(canvas, toPixels);
        for (var i = 0; i < items.Length; i++)
        {
            ref readonly var item = ref items[i];
            if (!changes.Touch(item.Graphic)) continue;
            var alpha = scopes.Enter(items[i..]);
            canvas.SetMatrix(item.Graphic.OnScreen);
            try { item.Graphic.Draw(canvas, alpha); }
            catch (Exception e) { Log.Exception(e); }
        }
        scopes.End();
        canvas.RestoreToCount(before);
    }

    /// <summary>So many lie below something that fills the screen.</summary>
    static int Hidden(ReadOnlySpan<DrawItem> items)
    {
        for (var i = items.Length - 1; i > 0; i--)
            if (items[i].Graphic.IsOpaque && FillsScreen(items[i])) return i;
        return 0;
    }

    static bool FillsScreen(in DrawItem item)
    {
        if (item.Alpha < 1 || item.Scope is { HasMask: true } || !Flat.IsUpright(item.Place)) return false;
        var size = item.Graphic.Node.Size;
        var area = Flat.Bounds(item.Place, SKRect.Create(size.X, size.Y));
        // By a trace, as places are sums of floats.
        area.Inflate(0.1f, 0.1f);
        return area.Contains(SKRect.Create(-Screen.Size.X / 2, -Screen.Size.Y / 2, Screen.Size.X, Screen.Size.Y));
    }

    static bool IsSeen(in DrawItem item)
    {
        if (item.Alpha <= 0.002f || item.Graphic.IsInvisible) return false;
        var reach = Flat.Bounds(item.Place, item.Graphic.Reach);
        if (reach.Width <= 0 || reach.Height <= 0) return false; // scaled down to nothing
        var (x, y) = (Screen.Size.X / 2, Screen.Size.Y / 2);
        var room = item.Scope?.Room ?? new SKRect(-x, -y, x, y);
        return reach.Right > room.Left && reach.Left < room.Right && reach.Bottom > room.Top && reach.Top < room.Bottom;
    }
}
