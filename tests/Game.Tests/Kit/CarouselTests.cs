using System.Numerics;
using KestromModule;

namespace Fennoway.Tests.Game;

public class CarouselTests
{
    [Fact]
    public void It_glides_to_the_nearest_item_or_after_a_flick_to_the_next()
    {
        using var test = new TestHost();
        var content = new Node("Content").Holds([.. Enumerable.Range(0, 4).Select(i => new Node($"{i}") { Size = new Vector2(400, 300) })]);
        var node = new Node("Carousel", test.Root) { Size = new Vector2(600, 400) }.Holds(content);
        node.Add<Image>();
        node.Add<ScrollView>(view => (view.Content, view.IsVertical) = (content, false));
        List<int> shown = [];
        node.Add<HorizontalScrollRectSnap>(snap =>
        {
            snap.OnChangeItem += (index, _) => shown.Add(index);
            (snap.ItemIndicatorAlign, snap.ActiveIcon, snap.DeactiveIcon) = (ITEM_INDICATOR_ALIGN.BOTTOM, Picture.Art("spark", ("ink", "#FFFFFF")), Picture.Art("coin"));
        });
        test.Steps(3);

        test.Drag(node, new Vector2(-250, 0), rests: true); // more than half of an item
        test.Steps(30);
        test.Drag(node, new Vector2(-100, 0), rests: true); // less
        test.Steps(30);
        test.Drag(node, new Vector2(-150, 0)); // the same, but quickly
        test.Steps(30);
        Assert.Equal([1, 2], shown);
        Assert.Equal(0, content.Find("2")!.Position.X, 1f);
        Assert.Equal([false, false, true, false], node.Find("Indicator")!.Children.Select(dot => dot.Get<Image>()!.Picture != Picture.Art("coin")));
    }

    sealed class Lines : IAutoContentGenerator
    {
        public readonly List<int> Shown = [];
        public void OnRelease(Node item) { Shown.Remove(int.Parse(item.Name)); item.DestroyNow(); }
        public Node OnInstantiate() => new() { Size = new Vector2(500, 100) };
        public void OnUpdateItemInfo(int index, Node item) { Shown.Add(index); item.Name = $"{index}"; }
        public float GetTotalSize() => 100 * 100;
        public float GetSize(int index) => 100;
    }

    [Fact]
    public void A_list_shows_the_right_lines_after_a_jump()
    {
        using var test = new TestHost();
        var view = new Node("View", test.Root) { Size = new Vector2(500, 450) };
        var content = new Node("Content", view) { AnchorMin = Side.UpperLeft, AnchorMax = Side.UpperRight, Pivot = Side.Top }.Add<VerticalAutoContent>(c => c.viewRectTransform = view);
        var lines = new Lines();
        content.SetGenerator(lines);
        foreach (var (scroll, expected) in new[] { (0, "0 1 2 3 4"), (5020, "50 51 52 53 54"), (5130, "51 52 53 54 55"), (240, "2 3 4 5 6"), (9550, "95 96 97 98 99") })
        {
            content.Node.Anchored = new Vector2(0, scroll);
            test.Step();
            Assert.Equal(expected, string.Join(" ", lines.Shown.Order()));
            var top = view.ToWorld(new Vector3(0, 225, 0)).Y + scroll - lines.Shown.Min() * 100;
            Assert.Equal(top - 50, content.Node.Find($"{lines.Shown.Min()}")!.Position.Y, 0.5f);
        }
        Assert.Empty(test.Failures);
    }
}
