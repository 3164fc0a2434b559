using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>How shapes are painted: what an element of an SVG hands down to those inside it.</summary>
readonly record struct SvgLook(string Fill, string Stroke, float StrokeWidth, SKStrokeCap Cap, SKStrokeJoin Join, string? Dashes, float FillOpacity, float StrokeOpacity)
{
    public static readonly SvgLook First = new("#000000", "none", 1, SKStrokeCap.Butt, SKStrokeJoin.Miter, null, 1, 1);

    public SvgLook Inside(XElement e) => new(
        Text(e, "fill") ?? Fill,
        Text(e, "stroke") ?? Stroke,
        Number(e, "stroke-width", StrokeWidth),
        Text(e, "stroke-linecap") switch { "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, "butt" => SKStrokeCap.Butt, _ => Cap },
        Text(e, "stroke-linejoin") switch { "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, "miter" => SKStrokeJoin.Miter, _ => Join },
        Text(e, "stroke-dasharray") ?? Dashes,
        Number(e, "fill-opacity", FillOpacity),
        Number(e, "stroke-opacity", StrokeOpacity));

    public static string? Text(XElement e, string name) => e.Attribute(name)?.Value;

    public static float Number(XElement e, string name, float otherwise = 0) => Text(e, name) is { } text ? Number(text) : otherwise;

    /// <summary>"0.5" or "50%".</summary>
    public static float Number(string text) => text.EndsWith('%')
        ? float.Parse(text.AsSpan(0, text.Length - 1), CultureInfo.InvariantCulture) / 100
        : float.Parse(text, CultureInfo.InvariantCulture);

    public static float[] Numbers(string text) =>
        Array.ConvertAll(text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), Number);
}
