using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// Something to show in an image: drawn once for the window's scale, then kept.
public sealed class Picture
{
    Picture(Vector2 size, Action<SKCanvas> draw) => (Size, Draw) = (size, draw);

    /// In units of the picture.
    public Vector2 Size { get; }
    internal Action<SKCanvas> Draw { get; }

    /// The drawing of that name under assets/art, its {values} filled in. The same name and values give the same picture.
    public static Picture Art(string name, params ReadOnlySpan<(string Name, string Value)> values) => throw new NotImplementedException();

    /// Drawn by code, from (0, 0) at the upper left, y down.
    public static Picture Painted(float width, float height, Action<SKCanvas> draw) => new(new Vector2(width, height), draw);
}
