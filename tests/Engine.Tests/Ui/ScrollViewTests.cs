using System.Numerics;

namespace Fennoway.Tests.Engine;

public sealed class ScrollViewTests : IDisposable
{
    /// <summary>Hands a drag across its direction to whatever lies around it.</summary>
    sealed class PolitelyScrolling : ScrollView
    {
        bool passes;

        public override void WhenDragStart(Pointer pointer)
        {
            var by = pointer.Position - pointer.PressedAt;
            passes = MathF.Abs(by.X) > MathF.Abs(by.Y);
            if (passes) Around(s => s.WhenDragStart(pointer));
            else base.WhenDragStart(pointer);
        }

        public override void WhenDrag(Pointer pointer)
        {
            if (passes) Around(s => s.WhenDrag(pointer));
            else base.WhenDrag(pointer);
        }

        public override void WhenDragEnd(Pointer pointer)
        {
            if (passes) Around(s => s.WhenDragEnd(pointer));
            else base.WhenDragEnd(pointer);
        }

        void Around(Action<ScrollView> call) => call(Node.Parent!.Above<ScrollView>()!);
    }

    readonly TestHost test = new();
    public void Dispose() => test.Dispose();

    /// <summary>A window of 400 × 600 onto something larger, hung up at its upper left.</summary>
    T Make<T>(float width, float height, Node? parent = null) where T : ScrollView, new()
    {
        var node = new Node("view", parent ?? test.Root) { Size = new Vector2(400, 600) };
        node.Add<Image>();
        node.Add<Mask>();
        var content = new Node("content", node)
        {
            AnchorMin = new Vector2(0, 1), AnchorMax = new Vector2(0, 1), Pivot = new Vector2(0, 1), Size = new Vector2(width, height),
        };
        return node.Add<T>(s => (s.Content, s.IsHorizontal, s.IsVertical) = (content, width > 400, height > 600));
    }

    [Fact]
    public void A_flick_glides_on_and_a_rested_finger_leaves_it_there()
    {
        var list = Make<ScrollView>(400, 3000);
        var scrolled = 0;
        list.Scrolled += () => scrolled++;

        test.Drag(list.Node, new Vector2(80, -200), rests: true);
        test.Steps(60);
        Assert.Equal(Vector2.Zero, Vector2.Round(list.Content!.Anchored)); // pulled beyond the top, it came back

        test.Drag(list.Node, new Vector2(80, 200), rests: true);
        test.Steps(60);
        var rested = list.Content.Anchored.Y;
        Assert.InRange(rested, 0, 200);

        test.Drag(list.Node, new Vector2(0, 200));
        test.Steps(20);
        Assert.True(list.Content.Anchored.Y > rested + 250, $"{list.Content.Anchored.Y} after {rested}");
        test.Until(() => list.Velocity == Vector2.Zero);
        scrolled = 0;
        test.Steps(10);
        Assert.Equal(0, scrolled);
    }

    [Theory]
    [InlineData(ScrollEdge.Elastic, 1, 300, "gives way, ever less")]
    [InlineData(ScrollEdge.Clamped, 0, 0, "stands")]
    [InlineData(ScrollEdge.Free, 380, 400, "follows the finger anywhere")]
    public void What_is_pulled_beyond_the_edge(ScrollEdge edge, float least, float most, string because)
    {
        var list = Make<ScrollView>(400, 3000);
        list.Edge = edge;
        var from = new Vector2(0, 200);
        test.Press(from);
        test.Move(from - new Vector2(0, PointerShake));
        test.Move(from - new Vector2(0, PointerShake + 400));
        var pulled = -list.Content!.Anchored.Y;
        Assert.True(pulled >= least && pulled <= most, $"{because}: {pulled}");
    }

    const float PointerShake = 14;

    [Fact]
    public void A_list_in_a_strip_of_pages_scrolls_one_way_and_the_strip_the_other()
    {
        var strip = Make<ScrollView>(1200, 600);
        var list = Make<PolitelyScrolling>(400, 3000, parent: strip.Content);
        list.Node.AnchorMin = list.Node.AnchorMax = list.Node.Pivot = new Vector2(0, 1);
        var button = new Node("button", list.Content) { Size = new Vector2(300) };
        button.AnchorMin = button.AnchorMax = new Vector2(0.5f, 1);
        button.Anchored = new Vector2(0, -200);
        button.Add<Image>();
        var clicks = 0;
        button.Add<Button>().Clicked += () => clicks++;

        test.Drag(button, new Vector2(20, 120), rests: true);
        Assert.True(list.Content!.Anchored.Y > 90 && strip.Content!.Anchored.X == 0);
        test.Drag(button, new Vector2(-150, 20), rests: true);
        Assert.True(strip.Content.Anchored.X < -100);
        Assert.Equal(0, clicks);
        test.Tap(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void It_jumps_and_glides_to_a_place_and_a_finger_stops_it()
    {
        var list = Make<ScrollView>(400, 3000);
        list.Share = new Vector2(0, 1);
        Assert.Equal(2400, list.Content!.Anchored.Y, 0.1f);
        Assert.Equal(1, list.Share.Y, 0.001f);

        list.ScrollTo(Vector2.Zero, 0.5f);
        test.Steps(10);
        test.Press(list.Node);
        var stopped = list.Content.Anchored.Y;
        Assert.InRange(stopped, 100, 2300);
        test.Steps(30);
        Assert.Equal(stopped, list.Content.Anchored.Y);
    }

    [Fact]
    public void The_wheel_scrolls_and_stops_at_the_end()
    {
        var list = Make<ScrollView>(400, 800);
        test.Wheel(list.Node, -1);
        Assert.Equal(120, list.Content!.Anchored.Y, 0.1f);
        test.Wheel(list.Node, -5);
        Assert.Equal(200, list.Content.Anchored.Y, 0.1f);
    }
}
