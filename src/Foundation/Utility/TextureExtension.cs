using SkiaSharp;

namespace KestromModule.Utility;

/// <summary>Nothing uses it yet.</summary>
public static class TextureExtension
{
    /// <summary>Cuts off the border in which nothing is seen. What is empty throughout stays as it is.</summary>
    public static void Trim(this SKBitmap texture)
    {
        var seen = SKRectI.Empty;
        for (var y = 0; y < texture.Height; y++)
            for (var x = 0; x < texture.Width; x++)
                if (texture.GetPixel(x, y).Alpha > 0)
                    seen = seen.IsEmpty ? new SKRectI(x, y, x + 1, y + 1) : SKRectI.Union(seen, new SKRectI(x, y, x + 1, y + 1));
        if (seen.IsEmpty) return;

        using var block = new SKBitmap(new SKImageInfo(seen.Width, seen.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        for (var y = 0; y < seen.Height; y++)
            for (var x = 0; x < seen.Width; x++)
                block.SetPixel(x, y, texture.GetPixel(seen.Left + x, seen.Top + y));
        block.CopyTo(texture);
    }
}
