using System.Numerics;
using SkiaSharp;

namespace KestromModule.Core;

/// <summary>Small things with pixels and colours. Nothing uses it yet.</summary>
public static class PexoTool
{
    public static SKBitmap CreateDummyTexture(int width, int height, Color color)
    {
        var texture = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        texture.Erase(color);
        return texture;
    }

    public static Vector2 GetScreenPixelSize() => Screen.Size;

    /// <summary>Tiles the textures into the target, row by row from the upper left; each takes a cell.</summary>
    public static void MergeTexture2D(SKBitmap target, IEnumerable<SKBitmap> textures, int xCount, int yCount)
    {
        Debugger.Assert(target != null && textures != null, "");
        int width = target!.Width / xCount, height = target.Height / yCount;
        target.Erase(SKColors.Transparent);
        var cell = 0;
        foreach (var texture in textures!)
        {
            int left = cell % xCount * width, top = cell / xCount * height;
            cell++;
            for (var y = 0; y < height; y++)
                for (var x = 0; x < width; x++)
                    target.SetPixel(left + x, top + y, texture.GetPixel(x * texture.Width / width, y * texture.Height / height));
        }
    }

    public static void ConvertToNonTransparent(SKBitmap texture)
    {
        Debugger.Assert(texture != null, "");
        texture!.Pixels = Array.ConvertAll(texture.Pixels, pixel => pixel.WithAlpha(255));
    }

    /// <summary>0xAARRGGBB.</summary>
    public static SKColor UIntToColor(uint color) => new(color);
    public static uint ColorToUInt(SKColor color) => (uint)color;
}
