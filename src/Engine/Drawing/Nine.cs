using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>A picture in nine parts: corners keep their size, edges and middle stretch.</summary>
static class Nine
{
    public static void Draw(SKCanvas canvas, Sprite sprite, Vector2 size, Vector2 picture,
        (float Left, float Top, float Right, float Bottom) slices, SKPaint paint)
    {
        var reach = sprite.Reach;
        // What stands out of the picture (a shadow's soft edge) belongs to the corners.
        Span<float> fromX = [reach.Left, slices.Left, picture.X - slices.Right, reach.Right];
        Span<float> fromY = [reach.Top, slices.Top, picture.Y - slices.Bottom, reach.Bottom];
        Span<float> toX = [reach.Left, slices.Left, size.X - slices.Right, size.X + reach.Right - picture.X];
        Span<float> toY = [reach.Top, slices.Top, size.Y - slices.Bottom, size.Y + reach.Bottom - picture.Y];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var from = new SKRect(
                    sprite.Zero.X + fromX[column] * sprite.Scale, sprite.Zero.Y + fromY[row] * sprite.Scale,
                    sprite.Zero.X + fromX[column + 1] * sprite.Scale, sprite.Zero.Y + fromY[row + 1] * sprite.Scale);
                var to = new SKRect(toX[column], toY[row], toX[column + 1], toY[row + 1]);
                if (from.Width > 0 && from.Height > 0 && to.Width > 0 && to.Height > 0)
                    canvas.DrawImage(sprite.Sheet.Image, from, to, Brush.Smooth, paint);
            }
    }
}
