using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Something to show in an image: drawn once for the window's scale, then kept. It can be made before anything else runs.</summary>
public sealed class Picture
{
    readonly Lazy<Vector2> size;
    Task painting = Task.CompletedTask;

    Picture(Func<Vector2> measure, Action<SKCanvas> draw) => (size, Draw) = (new(measure), draw);

    /// <summary>In units of the picture.</summary>
    public Vector2 Size => size.Value;
    internal Action<SKCanvas> Draw { get; }
    /// <summary>In pixels for each of its units.</summary>
    internal float Sharpest { get; private init; } = float.MaxValue;

    /// <summary>The drawing of that name under assets/art, its {values} filled in. The same name and values give the same picture.</summary>
    public static Picture Art(string name, params ReadOnlySpan<(string Name, string Value)> values)
    {
        var key = name;
        foreach (var (n, v) in values) key += $"|{n}={v}";
        var kept = values.ToArray();
        return Run.Get<ArtFiles>().Keep(key, () => Read(name, kept));
    }

    /// <summary>Whether there is a drawing of that name.</summary>
    public static bool HasArt(string name) => Run.Get<ArtFiles>().Has(name);

    /// <summary>Drawn by code, from (0, 0) at the upper left, y down. Soft light needs few pixels for each unit, however large it is shown.</summary>
    public static Picture Painted(float width, float height, Action<SKCanvas> draw, float sharpest = float.MaxValue) =>
        new(() => new Vector2(width, height), draw) { Sharpest = sharpest };

    /// <summary>The same, turned into pixels from now on in the time that frames leave: for a large one that comes into sight a little later.
    /// The scale is the one that it will be seen at, beside the screen's.</summary>
    public static Picture PaintedAhead(float width, float height, float scale, Action<SKCanvas> draw)
    {
        // Without a window nobody is going to see it.
        if (Renderer.Canvas == null) return Painted(width, height, draw);
        var notes = Strips.Note(SKRect.Create(width, height), draw);
        var picture = Painted(width, height, canvas => canvas.DrawPicture(notes));
        picture.painting = Run.Get<Sprites>().PaintLater(sprites => sprites.Of(picture, scale * Screen.Scale));
        return picture;
    }

    /// <summary>False while it is still painted: shown now, it would hold up the frame.</summary>
    public bool IsReady => painting.IsCompleted;

    /// <summary>The same, larger or smaller.</summary>
    public Picture Scaled(float scale) => new(() => Size * scale, canvas =>
    {
        canvas.Save();
        canvas.Scale(scale);
        Draw(canvas);
        canvas.Restore();
    });

    /// <summary>A file of it, for other programs.</summary>
    public byte[] ToPng()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(Size.X), (int)MathF.Ceiling(Size.Y)));
        Draw(surface.Canvas);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 90);
        return png.ToArray();
    }

    /// <summary>For a painted picture that holds others: its middle goes to that point of the canvas. The shadow falls as on the screen.</summary>
    public void DrawOn(SKCanvas canvas, Vector2 middle, float scale = 1, Shadow? shadow = null, SKColorFilter? tint = null)
    {
        if (shadow is { } s)
        {
            using var drop = SKImageFilter.CreateDropShadowOnly(s.Right, s.Down, s.Blur, s.Blur, s.Color);
            using var below = new SKPaint { ImageFilter = drop };
            Put(below);
        }
        using var paint = new SKPaint { ColorFilter = tint };
        Put(tint == null ? null : paint);

        void Put(SKPaint? layer)
        {
            var saved = canvas.Save();
            var (width, height) = (Size.X * scale + 2, Size.Y * scale + 2);
            // Without its bounds a layer is as large as the canvas.
            if (layer != null) canvas.SaveLayer(SKRect.Create(middle.X - width / 2, middle.Y - height / 2, width, height), layer);
            canvas.Translate(middle.X, middle.Y);
            canvas.Scale(scale);
            canvas.Translate(-Size.X / 2, -Size.Y / 2);
            Draw(canvas);
            canvas.RestoreToCount(saved);
        }
    }

    static Picture Read(string name, (string Name, string Value)[] values)
    {
        var svg = new Lazy<string>(() => Run.Get<ArtFiles>().Fill(name, values.ToDictionary(v => v.Name, v => v.Value)));
        var drawing = new Lazy<SKPicture>(() => SvgReader.Read(name, svg.Value));
        return new Picture(
            () => { var (w, h) = ArtFiles.SizeOf(name, svg.Value); return new Vector2(w, h); },
            canvas => canvas.DrawPicture(drawing.Value));
    }
}
