using System.Numerics;
using SkiaSharp;

namespace Fennoway.Tests.Engine;

public sealed class DrawListTests : IDisposable
{
    sealed class Box : Graphic
    {
        protected override void Draw(SKCanvas canvas, float alpha) { }
    }

    readonly Host host = new(new HostOptions { Stepped = true });
    public void Dispose() => host.Dispose();

    static Node Put(string name, Node? parent = null, float z = 0, int? order = null)
    {
        var node = new Node(name, parent ?? Scene.Current.Root) { Size = new Vector2(100), LocalPosition = new Vector3(0, 0, z) };
        if (order is { } o) node.Add<Canvas>(c => c.Order = o);
        node.Add<Box>();
        return node;
    }

    static string Order() => string.Join(" ", DrawList.Now().Items.Select(i => i.Graphic.Node.Name));
    static DrawItem Item(string name) => DrawList.Now().Items.Single(i => i.Graphic.Node.Name == name);

    [Fact]
    public void Canvases_go_by_their_order_and_a_lifted_piece_comes_above_the_curtain()
    {
        var board = Put("board", order: 0);
        board.Get<Canvas>()!.SortsByDepth = true;
        Put("free", board);
        Put("sunk", board, z: 5);
        Put("collected", board, z: -5);
        Put("taught", board, order: 20);
        Put("curtain", order: 10);
        Put("ground", order: -1);
        Put("loose");

        Assert.Equal("ground loose sunk board free collected curtain taught", Order());
    }

    [Fact]
    public void Groups_multiply_their_alpha_and_a_lifted_canvas_leaves_the_masks_but_not_the_groups()
    {
        var popup = Put("popup");
        popup.Add<Group>(g => { g.Alpha = 0.5f; g.Catches = false; });
        var list = Put("list", popup);
        list.Add<Mask>();
        var row = Put("row", list);
        row.Add<Group>(g => g.Alpha = 0.5f);
        row.Anchored = new Vector2(80, 0);
        Put("lifted", row, order: 3);

        Assert.Equal(0.25f, Item("row").Alpha);
        Assert.False(Item("row").Catches);
        Assert.True(Item("row").Contains(new Vector2(40, 0)));
        Assert.False(Item("row").Contains(new Vector2(70, 0)));
        Assert.Equal(0.25f, Item("lifted").Alpha);
        Assert.True(Item("lifted").Contains(new Vector2(70, 0)));
    }

    [Fact]
    public void A_tilted_card_is_narrower_and_its_nearer_edge_higher()
    {
        var card = Put("card");
        card.Anchored = new Vector2(200, 100);
        card.LocalAngles = new Vector3(0, 60, 0);
        var place = Item("card").Place;
        var left = place.MapPoint(0, 100).Y - place.MapPoint(0, 0).Y;
        var right = place.MapPoint(100, 100).Y - place.MapPoint(100, 0).Y;

        Assert.Equal(new Vector2(200, -100), new Vector2(place.MapPoint(50, 50).X, place.MapPoint(50, 50).Y));
        Assert.InRange(place.MapPoint(100, 50).X - place.MapPoint(0, 50).X, 49, 51);
        Assert.InRange(MathF.Abs(left - right), 1, 6);
        Assert.True(Item("card").Contains(new Vector2(220, 100)));
        Assert.False(Item("card").Contains(new Vector2(240, 100)));
    }
}
