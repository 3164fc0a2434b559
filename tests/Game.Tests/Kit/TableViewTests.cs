using System.Numerics;
using KestromModule.UI.Extensions;

namespace Fennoway.Tests.Game;

public class TableViewTests
{
    /// <summary>Cells of plain numbers that are made and taken back.</summary>
    sealed class Numbers
    {
        public readonly List<int> Alive = [];
        public readonly TableView Table;

        public Numbers(TableView table, int count, Func<int, Vector2> size)
        {
            Table = table;
            table.OnGetTotalCellItemCount += () => count;
            table.OnGetCellItemSize += size;
            table.OnGetCellItem += index =>
            {
                Alive.Add(index);
                return new Node($"{index}", table.Content) { Size = size(index) };
            };
            table.OnReleaseCellItem += cell =>
            {
                Alive.Remove(int.Parse(cell.Name));
                cell.DestroyNow();
            };
        }
    }

    [Fact]
    public void Only_rows_in_sight_are_alive_while_a_long_list_scrolls()
    {
        using var test = new TestHost();
        var table = Kit.Table(600, 1000, new Vector2(0, 10));
        test.Root.Holds(table);
        var rows = new Numbers(table, 1000, _ => new Vector2(600, 90));

        table.RefreshAll(resetPos: true);
        Assert.Equal(Enumerable.Range(0, 11), rows.Alive);

        table.FocusItem(500, 0.5f);
        Assert.Equal(Enumerable.Range(495, 11), rows.Alive.Order());
        Assert.Equal(0, table.GetListItem(500)!.Position.Y - table.Node.Position.Y, 1f);
        Assert.Null(table.GetListItem(0));

        test.Drag(table, new Vector2(0, 300), rests: true);
        Assert.Equal(503, rows.Alive.Order().ElementAt(5));
        Assert.InRange(rows.Alive.Count, 10, 12);

        table.RefreshAll(resetPos: true, 999, 1, 0.5f);
        Assert.InRange(rows.Alive.Count, 10, 12); // also while it is on its way
        test.Steps(60);
        Assert.Equal(999, rows.Alive.Max());
        Assert.Equal(table.Content!.Size.Y - 1000, table.Content.Anchored.Y, 1f);

        table.FocusItem(500, 0, 0.5f);
        test.Steps(10);
        table.FocusItem(0, 0); // the latest wish counts
        test.Steps(60);
        Assert.Equal((0, 0), (table.Content.Anchored.Y, rows.Alive.Min()));
    }

    [Fact]
    public void A_row_longer_than_the_list_stays_while_its_middle_is_looked_at()
    {
        using var test = new TestHost();
        var table = Kit.Table(600, 1000, new Vector2(0, 10));
        test.Root.Holds(table);
        var rows = new Numbers(table, 3, _ => new Vector2(600, 3000));
        table.RefreshAll(resetPos: true);
        table.FocusItem(1, 0.5f);
        test.Steps(2);
        Assert.Equal([1], rows.Alive);
    }

    [Theory]
    [InlineData(true, ItemAlign.LeftOrTop, "0:0,0 1:0,-110 3:0,-220")]
    [InlineData(true, ItemAlign.RightOrBottom, "0:0,0 1:0,110 3:0,220")]
    [InlineData(false, ItemAlign.LeftOrTop, "0:0,0 1:310,0 3:420,0")]
    [InlineData(false, ItemAlign.RightOrBottom, "0:0,0 1:-310,0 3:-420,0")]
    public void Items_share_a_row_while_there_is_room(bool isVertical, ItemAlign align, string places)
    {
        using var test = new TestHost();
        var table = Kit.Table(310, 310, new Vector2(10), align, isVertical);
        test.Root.Holds(table);
        // The first fills its row; the next two fit exactly; one is left over.
        var wide = new Vector2(300, 100);
        _ = new Numbers(table, 4, i => i == 0 ? (isVertical ? wide with { X = 320 } : new Vector2(300, 320)) : isVertical ? new Vector2(150, 100) : new Vector2(100, 150));
        table.RefreshAll(resetPos: false);
        Assert.Equal(places, string.Join(" ", new[] { 0, 1, 3 }.Select(i => $"{i}:{table.GetGroupRect(i).X},{table.GetGroupRect(i).Y}")));
        Assert.Equal(table.GetGroupRect(1), table.GetGroupRect(2));
        Assert.Equal(table.GetGroupRect(3), table.GetGroupRect(99));
    }

    [Fact]
    public void A_drag_across_belongs_to_what_the_list_lies_in()
    {
        using var test = new TestHost();
        var table = Kit.Table(600, 1000);
        var pages = new Node("Pages") { Size = new Vector2(2000, 1000) };
        var outer = new Node("Outer", test.Root) { Size = new Vector2(600, 1000) }.Holds(pages.Holds(table));
        outer.Add<ScrollView>(view => (view.Content, view.IsVertical) = (pages, false));
        _ = new Numbers(table, 100, _ => new Vector2(600, 90));
        table.RefreshAll(resetPos: true);

        test.Drag(table, new Vector2(-200, 40), rests: true);
        Assert.True(pages.Anchored.X < -100);
        Assert.Equal(0, table.Content!.Anchored.Y);

        var x = pages.Anchored.X;
        test.Drag(table, new Vector2(40, 200), rests: true);
        Assert.Equal(x, pages.Anchored.X, 1f);
        Assert.True(table.Content.Anchored.Y > 100);
    }

    [Fact]
    public void A_content_on_the_wrong_side_is_told_and_shows_nothing()
    {
        using var test = new TestHost();
        var table = Kit.Table(600, 1000);
        table.itemAlign = ItemAlign.RightOrBottom;
        test.Root.Holds(table);
        table.RefreshAll(resetPos: true);
        Assert.Contains("Vertical-Bottom must content set center-bottom anchored!", test.Failures.First());
    }
}
