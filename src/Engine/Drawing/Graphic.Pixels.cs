using SkiaSharp;

namespace Fennoway.Engine;

// How a graphic meets the pixels of the window.
public abstract partial class Graphic
{
    /// <summary>For so many frames a thing must have stood still to count as being at rest.</summary>
    const int RestAfter = 3;
    /// <summary>Pixels. A thing that has moved by less looks as if it had not.</summary>
    const float LeastWay = 0.4f;

    SKMatrix place;
    int still = RestAfter, seen;
    float way;

    /// <summary>From the space it draws in to the pixels of the window, as it was drawn last.</summary>
    internal SKMatrix OnScreen { get; private set; }
    /// <summary>At rest its pixels may be copied as they are, without being smoothed for a place between them.</summary>
    private protected bool IsAtRest { get; private set; }
    internal virtual bool IsInvisible => Color.A * Tint.A <= 0.002f;
    /// <summary>Nothing shines through its rectangle.</summary>
    internal virtual bool IsOpaque => false;

    /// <summary>All that it may cover, shadow included, in the space it draws in.</summary>
    internal virtual SKRect Reach => SKRect.Create(Node.Size.X, Node.Size.Y);

    /// <summary>Where it may be on the window, in pixels.</summary>
    internal virtual SKRect OnWindow => Flat.Bounds(OnScreen, Reach);

    /// <summary>How many pixels of the window one of its own covers: it may lag behind by more of them if they are coarse.</summary>
    private protected virtual float Coarseness => 1;

    internal Showing Shown { get; set; }

    /// <summary>So many pixels of the window its corner has moved since it was looked at last.</summary>
    internal virtual float Way => way;

    /// <summary>One number for all that is seen of it: while it stays the same, nothing is drawn anew.</summary>
    internal int LookOf(in DrawItem item)
    {
        var look = new HashCode();
        look.Add(OnScreen);
        look.Add(IsAtRest);
        look.Add(Color * Tint);
        look.Add(Node.Size);
        look.Add(item.Scope?.Look);
        Describe(ref look);
        return look.ToHashCode();
    }

    /// <summary>Adds what only this kind of graphic has. One that says nothing of itself is taken to change in every frame.</summary>
    private protected virtual void Describe(ref HashCode look) => look.Add(Frame.Number);

    internal void Settle(in SKMatrix onScreen, bool atRest, Sprites sprites)
    {
        still = seen > 0 && onScreen != place ? 0 : still + 1;
        way = still > 0 ? 0 : (Flat.Point(onScreen, 0, 0) - Flat.Point(place, 0, 0)).Length;
        place = onScreen;
        IsAtRest = atRest || still >= RestAfter;
        if (IsAtRest || seen == 0 || HasMoved) OnScreen = onScreen;
        seen = atRest ? RestAfter : Math.Min(seen + 1, RestAfter);
        Prepare(sprites);
    }

    bool HasMoved
    {
        get
        {
            var (reach, least) = (Reach, LeastWay * Coarseness);
            return IsFar(reach.Left, reach.Top) || IsFar(reach.Right, reach.Top) || IsFar(reach.Left, reach.Bottom) || IsFar(reach.Right, reach.Bottom);

            bool IsFar(float x, float y) => (Flat.Point(place, x, y) - Flat.Point(OnScreen, x, y)).LengthSquared > least * least;
        }
    }

    /// <summary>Asks for what it is going to draw where it stands now, before it is seen there.</summary>
    internal void PrepareAhead(Sprites sprites)
    {
        var place = Flat.Join(Screen.ToPixels, Projection.Of(Node, null));
        var window = SKRect.Create(Screen.Window.X, Screen.Window.Y);
        if (!Enabled || IsInvisible || Flat.Scale(place) < 0.01f || !Flat.Bounds(place, Reach).IntersectsWith(window)) return;
        (OnScreen, IsAtRest, seen) = (place, true, RestAfter);
        Prepare(sprites);
        seen = 0;
    }

    /// <summary>Turns into pixels what it is going to draw.</summary>
    private protected virtual void Prepare(Sprites sprites) { }

    /// <summary>The sharpness to draw at: exactly the present one at rest. In motion what is there does, as long as it is not far off.</summary>
    private protected float Sharpness(Sprite? present, float stretch)
    {
        var now = Flat.Scale(OnScreen) * stretch;
        var full = Screen.Scale * stretch;
        // What has just come mostly grows into its place: it is drawn for the size that it will have.
        var isExact = IsAtRest && (seen >= RestAfter || now >= full * 0.9f);
        if (present is { IsGone: false } && now > 0 && (isExact ? present.IsFor(now) : present.Scale / now > 0.85f)) return present.Scale;
        return isExact ? now : Math.Max(now, full);
    }

    /// <summary>Copies a sprite with its drawing's (0, 0) on a point of the node, moved by so many pixels of the window.</summary>
    private protected void Put(SKCanvas canvas, Sprite sprite, SKPoint at, float stretchX, float stretchY, SKPaint paint, SKPoint shift = default)
    {
        var place = PlaceOf(at, shift);
        var (x, y) = (stretchX / sprite.Scale, stretchY / sprite.Scale);
        var isCopy = IsAtRest && Flat.IsUpright(place) && MathF.Abs(place.ScaleX * x - 1) < 0.002f && MathF.Abs(place.ScaleY * y - 1) < 0.002f;
        // Pixel for pixel is by far the fastest way, if it is exactly that.
        canvas.SetMatrix(isCopy ? SKMatrix.CreateTranslation(place.TransX, place.TransY) : Flat.Join(place, SKMatrix.CreateScale(x, y)));
        Run.Get<Brush>().Draw(canvas, sprite, isCopy, paint);
    }

    private protected SKMatrix PlaceOf(SKPoint at, SKPoint shift)
    {
        var place = at == default ? OnScreen : Flat.Join(OnScreen, SKMatrix.CreateTranslation(at.X, at.Y));
        if (IsAtRest && Flat.IsUpright(place))
        {
            // The nearest whole pixel will do, and keeps it sharp.
            place.TransX = MathF.Round(place.TransX + shift.X);
            place.TransY = MathF.Round(place.TransY + shift.Y);
            return place;
        }
        return shift == default ? place : Flat.Join(SKMatrix.CreateTranslation(shift.X, shift.Y), place);
    }
}
