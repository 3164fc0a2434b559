using System.Numerics;

namespace Tessaro;

/// The ground below the pieces.
public sealed class Ground : Component
{
    Image picture = null!;

    public static Ground Build()
    {
        var node = new Node("Ground") { Extent = new Vector2(1000, 2200), LocalPosition = new Vector3(0, -122, 30) };
        return node.Add<Ground>(ground => ground.picture = node.Add<Image>(image => image.Catches = false));
    }

    public void Draw(View view, Theme theme)
    {
        var tiles = view.Controller!.Tiles;
        picture.Picture = Picture.Painted(1000, 2200, canvas =>
        {
            using var paint = new SkiaSharp.SKPaint { IsAntialias = true, Color = SkiaSharp.SKColor.Parse("#BBC4DA") };
            canvas.DrawRect(0, 0, 1000, 2200, paint);
            foreach (var tile in tiles)
            {
                paint.Color = SkiaSharp.SKColor.Parse(tile.IsOpened ? "#C6CEE1" : "#A3DA82");
                var size = tile.IsOpened ? 36 : 39;
                float x = 500 + (tile.X - 3.5f) * 78, y = 1100 - 122 - (tile.Y - 5.5f) * 78;
                canvas.DrawRoundRect(x - size, y - size, size * 2, size * 2, 12, 12, paint);
            }
        });
    }
}
