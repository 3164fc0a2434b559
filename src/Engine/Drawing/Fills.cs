using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Cuts a rectangle down to its filled share.</summary>
static class Fills
{
    public static void Clip(SKCanvas canvas, FillWay way, float share, Vector2 size)
    {
        if (way is FillWay.Clockwise or FillWay.Anticlockwise)
        {
            using var wedge = Wedge(way == FillWay.Clockwise ? share : -share, size);
            canvas.ClipPath(wedge, antialias: true);
            return;
        }
        // Beyond the rectangle on the other sides, where shadow and rounding stand out.
        const float Beyond = 1000;
        var area = new SKRect(-Beyond, -Beyond, size.X + Beyond, size.Y + Beyond);
        if (way == FillWay.Right) area.Right = size.X * share;
        else if (way == FillWay.Left) area.Left = size.X * (1 - share);
        else if (way == FillWay.Up) area.Top = size.Y * (1 - share);
        else area.Bottom = size.Y * share;
        canvas.ClipRect(area, antialias: true);
    }

    /// <summary>From the top, around the middle.</summary>
    static SKPath Wedge(float share, Vector2 size)
    {
        var radius = size.Length();
        using var path = new SKPathBuilder();
        path.MoveTo(size.X / 2, size.Y / 2);
        path.ArcTo(SKRect.Create(size.X / 2 - radius, size.Y / 2 - radius, radius * 2, radius * 2), -90, 360 * share, false);
        path.Close();
        return path.Detach();
    }
}
