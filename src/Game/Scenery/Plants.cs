using System.Numerics;
using SkiaSharp;

namespace Tessaro;

/// <summary>What grows and lies in the garden of each theme: stones and cacti on hard boards, the usual plants by night on very hard ones.</summary>
static class Plants
{
    static readonly SKColorFilter Night = SKColorFilter.CreateColorMatrix(
    [
        0.70f, -0.25f, 0.45f, 0, 0,
        -0.32f, 0.92f, 0.10f, 0, 0,
        0.10f, 0.30f, 0.70f, 0, 0,
        0, 0, 0, 1, 0,
    ]);

    public static bool IsFlowers(string name) => name.StartsWith("flowers", StringComparison.Ordinal);

    public static void Paint(SKCanvas canvas, string name, Vector2 place, float scale, ThemeType theme)
    {
        if (IsFlowers(name) && theme != ThemeType.Normal) return;
        Drawing(name, theme).DrawOn(canvas, place, scale, ShadowOf(name), theme == ThemeType.VeryHard && name != "lamp" ? Night : null);
    }

    /// <summary>To stand on a cell by itself.</summary>
    public static Node Build(string name, ThemeType theme)
    {
        var drawing = Drawing(name, theme);
        var picture = theme != ThemeType.VeryHard ? drawing :
            Picture.Painted(drawing.Size.X, drawing.Size.Y, canvas => drawing.DrawOn(canvas, drawing.Size / 2, tint: Night));
        return new Node(name) { Extent = picture.Size }.Add<Image>(image => (image.Picture, image.Shadow, image.Catches) = (picture, ShadowOf(name), false));
    }

    static Picture Drawing(string name, ThemeType theme) => name switch
    {
        "flowers" => Picture.Art(name, ("petal", "#FFFFFF")),
        "flowers-pink" => Picture.Art("flowers", ("petal", "#FFC3D9")),
        _ => Picture.Art(theme == ThemeType.Hard ? InTheDesert(name) : name),
    };

    static string InTheDesert(string name) => name switch
    {
        "tree-a" => "tyres",
        "tree-b" => "rock",
        "tree-pink" => "cactus",
        "bush" => "pebble",
        _ => name,
    };

    static Shadow? ShadowOf(string name) => name switch
    {
        "flowers" or "flowers-pink" or "pond" => null,
        "bush" or "stone" => Shade.Low,
        "lamp" => Shade.High,
        _ => Shade.Tall,
    };
}
