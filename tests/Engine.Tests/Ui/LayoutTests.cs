using System.Numerics;

namespace Fennoway.Tests.Engine;

public sealed class LayoutTests : IDisposable
{
    readonly TestHost test = new();
    public void Dispose() => test.Dispose();

    static Node Box(Node parent, float width, float height) => new("box", parent) { Size = new Vector2(width, height) };

    /// <summary>Left, top, width and height of each child in its parent.</summary>
    static string Places(Node parent) => string.Join(" ", parent.Children.Select(child =>
    {
        var corner = parent.FromWorld(child.WorldCorners()[1]) - new Vector3((Vector2.UnitY - parent.Pivot) * parent.Size, 0);
        return string.Join(",", new[] { corner.X, -corner.Y, child.Size.X, child.Size.Y }.Select(v => (int)MathF.Round(v)));
    }));

    [Theory]
    [InlineData(0.5f, ChildSize.Own, "60,20,50,100 120,45,70,50 200,20,100,100")]
    [InlineData(0, ChildSize.Own, "10,40,50,100 70,90,70,50 150,40,100,100")]
    [InlineData(0.5f, ChildSize.Fill, "10,0,83,140 103,0,103,140 217,0,133,140")]
    public void A_row(float align, ChildSize sizes, string places)
    {
        var row = Box(test.Root, 360, 140);
        foreach (var (width, height) in new[] { (50, 100), (70, 50), (100, 100) }) Box(row, width, height);
        row.Add<HorizontalLayout>(l =>
        {
            (l.Spacing, l.Align, l.Widths, l.Heights) = (10, new Vector2(align), sizes, sizes);
            l.Padding = (10, 0, 10, 0);
        });
        Layout.Now();
        Assert.Equal(places, Places(row));
    }

    [Fact]
    public void A_column_grows_with_rows_that_grow_with_what_they_hold()
    {
        var column = Box(test.Root, 300, 10);
        column.Pivot = new Vector2(0.5f, 1);
        column.Add<VerticalLayout>(l => l.Spacing = 5);
        column.Add<Fitter>(f => f.FitsWidth = false);
        for (var i = 0; i < 2; i++)
        {
            var row = Box(column, 0, 0);
            row.Add<HorizontalLayout>();
            row.Add<Fitter>();
            Box(row, 100, 40 + i * 20);
        }
        test.Step();
        Assert.Equal((105, "100,0,100,40 100,45,100,60"), (column.Size.Y, Places(column)));

        column.Children[0].Active = false;
        Box(column, 50, 50).Add<LayoutItem>(i => i.IsIgnored = true);
        test.Step();
        Assert.Equal(60, column.Size.Y);
    }

    [Fact]
    public void A_column_is_as_high_as_its_wrapped_text()
    {
        var column = Box(test.Root, 600, 10);
        column.Add<VerticalLayout>(l => (l.Widths, l.Heights) = (ChildSize.Fill, ChildSize.Wanted));
        column.Add<Fitter>(f => f.FitsWidth = false);
        var text = Box(column, 1, 1).Add<Label>(l => (l.Text, l.Wraps) = ("Three of a colour leave the row, and the others close up.", true));
        test.Step();
        var wide = column.Size.Y;
        column.Size = new Vector2(200, wide);
        test.Step();
        Assert.True(column.Size.Y >= 2 * wide, $"{column.Size.Y} after {wide}");
        Assert.Equal(text.Measure().Y, column.Size.Y, 0.1f);
    }

    [Fact]
    public void A_grid_breaks_its_lines()
    {
        var grid = Box(test.Root, 330, 400);
        for (var i = 0; i < 5; i++) Box(grid, 1, 1);
        grid.Add<GridLayout>(l => (l.Cell, l.Spacing, l.Align) = (new Vector2(100, 50), new Vector2(10), new Vector2(0, 1)));
        test.Step();
        Assert.Equal("0,0,100,50 110,0,100,50 220,0,100,50 0,60,100,50 110,60,100,50", Places(grid));
    }

    [Fact]
    public void What_a_layout_has_placed_can_fly_away_until_the_row_changes()
    {
        var row = Box(test.Root, 300, 100);
        var first = Box(row, 100, 100);
        row.Add<HorizontalLayout>();
        test.Step();
        var home = first.Anchored;

        first.MoveTo(home + new Vector2(0, 300), 0.1f);
        test.Steps(20);
        Assert.Equal(home + new Vector2(0, 300), first.Anchored);
        Box(row, 100, 100);
        test.Step();
        Assert.Equal(home - new Vector2(50, 0), first.Anchored);
    }

    [Theory]
    [InlineData(AspectWay.InsideParent, 200, 100)]
    [InlineData(AspectWay.AroundParent, 600, 300)]
    [InlineData(AspectWay.HeightFollows, 50, 25)]
    [InlineData(AspectWay.WidthFollows, 100, 50)]
    public void A_shape_is_kept(AspectWay way, float width, float height)
    {
        var node = Box(Box(test.Root, 200, 300), 50, 50);
        node.Add<AspectKeeper>(k => (k.Aspect, k.Way) = (2, way));
        test.Step();
        Assert.Equal(new Vector2(width, height), node.Size);
    }

    [Fact]
    public void A_still_screen_allocates_nothing()
    {
        for (var i = 0; i < 20; i++)
        {
            var row = Box(test.Root, 700, 50);
            row.Add<HorizontalLayout>(l => l.Widths = ChildSize.Wanted);
            row.Add<Fitter>();
            row.Add<ScrollView>(s => s.Content = Box(row, 900, 50));
            for (var k = 0; k < 10; k++)
            {
                var button = Box(row, 50, 50);
                button.Add<Image>();
                button.Add<Button>();
                button.Add<Collider>();
            }
        }
        test.Steps(50);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Layout.Now();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
