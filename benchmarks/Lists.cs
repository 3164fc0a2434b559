using System.Numerics;
using Fennoway.Game;
using SkiaSharp;
using Tessaro;

namespace Fennoway.Benchmarks;

/// <summary>A thousand players in a list that is flung so fast that each frame brings another one.</summary>
static class Lists
{
    const int Width = 540, Height = 960, Rows = 1000;

    public static double FramesASecond()
    {
        using var memory = SKSurface.Create(new SKImageInfo(Width, Height));
        using var host = new TestHost();
        var table = Kit.Table(680, 1300, new Vector2(0, 9));
        var free = new Stack<ListRow>();
        Picture?[] badges = [.. Enumerable.Range(0, (int)ColorIndex.End).Select(color => Kit.TeamBadge((ColorIndex)color).Picture)];
        table.OnGetTotalCellItemCount += () => Rows;
        table.OnGetCellItemSize += _ => new Vector2(680, 118);
        table.OnReleaseCellItem += cell =>
        {
            cell.Active = false;
            free.Push(cell.Get<ListRow>()!);
        };
        table.OnGetCellItem += index =>
        {
            if (!free.TryPop(out var row)) table.Content!.Holds(row = Kit.ListRow());
            row.Node.Active = true;
            row.Show($"{index + 1}", $"Player {index}", $"Team {index % 40}", badges[index % badges.Length], "LEVEL", $"{3000 - index}");
            return row;
        };
        host.Root.Holds(table);
        Screen.Resize(Width, Height);
        Renderer.Canvas = memory.Canvas;
        table.RefreshAll(resetPos: true);
        return 1000 / Timing.Milliseconds(() =>
        {
            var next = table.Content!.Anchored.Y + 127;
            table.Content.Anchored = new Vector2(0, next > (Rows - 11) * 127 ? 0 : next);
            host.Step();
        });
    }
}
