using System.Xml.Linq;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Reads the part of SVG that the game's drawings are made of: shapes, groups, gradients over a shape's own box, and clips.
/// A reader for all of SVG takes a quarter of a second to get going, which is half the time to the first picture.</summary>
sealed class SvgReader
{
    readonly string name;
    readonly SKCanvas canvas;
    readonly Dictionary<string, XElement> named;
    readonly SKPaint paint = new() { IsAntialias = true };

    SvgReader(string name, XElement svg, SKCanvas canvas)
    {
        (this.name, this.canvas) = (name, canvas);
        named = svg.Descendants().Where(e => e.Attribute("id") != null).ToDictionary(e => e.Attribute("id")!.Value);
    }

    /// <summary>The drawing with its upper left corner at (0, 0).</summary>
    public static SKPicture Read(string name, string text)
    {
        var svg = XElement.Parse(text);
        var size = new SKSize(SvgLook.Number(svg, "width"), SvgLook.Number(svg, "height"));
        var box = SvgLook.Text(svg, "viewBox") is { } view ? SvgLook.Numbers(view) : [0, 0, size.Width, size.Height];
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(size));
        canvas.ClipRect(SKRect.Create(size));
        canvas.Scale(size.Width / box[2], size.Height / box[3]);
        canvas.Translate(-box[0], -box[1]);
        var reader = new SvgReader(name, svg, canvas);
        reader.Inside(svg, SvgLook.First.Inside(svg));
        return recorder.EndRecording();
    }

    void Inside(XElement parent, SvgLook look)
    {
        foreach (var e in parent.Elements())
            if (e.Name.LocalName is not ("defs" or "clipPath" or "linearGradient" or "radialGradient")) Draw(e, look.Inside(e));
    }

    void Draw(XElement e, SvgLook look)
    {
        var before = canvas.Save();
        if (SvgLook.Text(e, "transform") is { } transform) canvas.Concat(Transform(transform));
        if (SvgLook.Text(e, "clip-path") is { } clip)
        {
            using var path = Clip(Named(clip));
            canvas.ClipPath(path, antialias: true);
        }
        var opacity = SvgLook.Number(e, "opacity", 1);
        if (opacity < 1)
        {
            using var layer = new SKPaint { Color = Color.White.Fade(opacity) };
            canvas.SaveLayer(layer);
        }
        if (e.Name.LocalName is "g" or "svg") Inside(e, look);
        else
        {
            using var shape = Shape(e);
            Paint(shape, look);
        }
        canvas.RestoreToCount(before);
    }

    void Paint(SKPath shape, SvgLook look)
    {
        if (look.Fill != "none")
        {
            paint.Style = SKPaintStyle.Fill;
            Colour(look.Fill, look.FillOpacity, shape);
            canvas.DrawPath(shape, paint);
        }
        if (look.Stroke == "none" || look.StrokeWidth <= 0) return;
        paint.Style = SKPaintStyle.Stroke;
        (paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin) = (look.StrokeWidth, look.Cap, look.Join);
        Colour(look.Stroke, look.StrokeOpacity, shape);
        using var dashes = look.Dashes is { } d and not "none" ? SKPathEffect.CreateDash(SvgLook.Numbers(d), 0) : null;
        paint.PathEffect = dashes;
        canvas.DrawPath(shape, paint);
        paint.PathEffect = null;
    }

    void Colour(string value, float opacity, SKPath shape)
    {
        paint.Shader = null;
        paint.Color = Color.Black.Fade(opacity);
        if (!value.StartsWith("url(", StringComparison.Ordinal)) paint.Color = Solid(value, opacity);
        else paint.Shader = Gradient(Named(value), shape.TightBounds);
    }

    static SKShader Gradient(XElement e, SKRect box)
    {
        var stops = e.Elements().ToArray();
        var colors = Array.ConvertAll(stops, s => Solid(SvgLook.Text(s, "stop-color") ?? "#000000", SvgLook.Number(s, "stop-opacity", 1)));
        var offsets = Array.ConvertAll(stops, s => SvgLook.Number(s, "offset"));
        // Its numbers are shares of the shape's own box.
        var toBox = SKMatrix.CreateScaleTranslation(box.Width, box.Height, box.Left, box.Top);
        if (e.Name.LocalName == "radialGradient")
            return SKShader.CreateRadialGradient(new SKPoint(SvgLook.Number(e, "cx", 0.5f), SvgLook.Number(e, "cy", 0.5f)),
                SvgLook.Number(e, "r", 0.5f), colors, offsets, SKShaderTileMode.Clamp, toBox);
        return SKShader.CreateLinearGradient(new SKPoint(SvgLook.Number(e, "x1"), SvgLook.Number(e, "y1")),
            new SKPoint(SvgLook.Number(e, "x2", 1), SvgLook.Number(e, "y2")), colors, offsets, SKShaderTileMode.Clamp, toBox);
    }

    static SKColor Solid(string value, float opacity)
    {
        var color = SKColor.Parse(value);
        return color.WithAlpha((byte)MathF.Round(color.Alpha * opacity));
    }

    SKPath Clip(XElement clip)
    {
        using var all = new SKPathBuilder();
        foreach (var e in clip.Elements())
        {
            using var shape = Shape(e);
            if (SvgLook.Text(e, "transform") is { } transform) shape.Transform(Transform(transform));
            all.AddPath(shape);
        }
        return all.Detach();
    }

    SKPath Shape(XElement e)
    {
        float N(string attribute) => SvgLook.Number(e, attribute);
        if (e.Name.LocalName == "path") return SKPath.ParseSvgPathData(SvgLook.Text(e, "d") ?? "");
        using var path = new SKPathBuilder();
        switch (e.Name.LocalName)
        {
            case "rect":
                var (w, h, rx) = (N("width"), N("height"), SvgLook.Number(e, "rx", N("ry")));
                path.AddRoundRect(new SKRoundRect(SKRect.Create(N("x"), N("y"), w, h), Math.Min(rx, w / 2), Math.Min(SvgLook.Number(e, "ry", rx), h / 2)));
                break;
            case "circle":
                path.AddCircle(N("cx"), N("cy"), N("r"));
                break;
            case "ellipse":
                path.AddOval(new SKRect(N("cx") - N("rx"), N("cy") - N("ry"), N("cx") + N("rx"), N("cy") + N("ry")));
                break;
            default: throw new InvalidDataException($"{name}.svg has a <{e.Name.LocalName}>, which drawings cannot have");
        }
        return path.Detach();
    }

    XElement Named(string url) =>
        named.GetValueOrDefault(url[5..^1]) ?? throw new InvalidDataException($"{name}.svg has nothing for {url}");

    /// <summary>"translate(39 30) scale(1.08)": each within the one before.</summary>
    SKMatrix Transform(string text)
    {
        var all = SKMatrix.Identity;
        foreach (var part in text.Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var open = part.IndexOf('(');
            var n = SvgLook.Numbers(part[(open + 1)..]);
            all = Flat.Join(all, part[..open].Trim() switch
            {
                "translate" => SKMatrix.CreateTranslation(n[0], n.Length > 1 ? n[1] : 0),
                "scale" => SKMatrix.CreateScale(n[0], n[^1]),
                "rotate" when n.Length == 3 => SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]),
                "rotate" => SKMatrix.CreateRotationDegrees(n[0]),
                "matrix" => new SKMatrix(n[0], n[2], n[4], n[1], n[3], n[5], 0, 0, 1),
                var other => throw new InvalidDataException($"{name}.svg has a {other}(), which drawings cannot have")
            });
        }
        return all;
    }
}
