using System.Numerics;

namespace Fennoway.Tests.Engine;

public sealed class PointerTests : IDisposable
{
    /// <summary>Writes down what it hears.</summary>
    sealed class Ear : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
    {
        public List<string> Heard = [];
        public void WhenPointerDown(Pointer pointer) => Heard.Add("down");
        public void WhenPointerUp(Pointer pointer) => Heard.Add("up");
        public void WhenPointerClick(Pointer pointer) => Heard.Add("click");
        public void WhenPointerEnter(Pointer pointer) => Heard.Add("enter");
        public void WhenPointerExit(Pointer pointer) => Heard.Add("exit");
    }

    sealed class Dragged : Component, IDragReady, IDragStart, IDrag, IDragEnd
    {
        public List<string> Heard = [];
        public void WhenDragReady(Pointer pointer) => Heard.Add("ready");
        public void WhenDragStart(Pointer pointer) => Heard.Add("start");
        public void WhenDrag(Pointer pointer) { if (Heard[^1] != "drag") Heard.Add("drag"); }
        public void WhenDragEnd(Pointer pointer) => Heard.Add("end");
    }

    sealed class Piece : Component, IColliderPress, IColliderClick, IColliderTouch
    {
        public List<string> Heard = [];
        public void WhenColliderPressed() => Heard.Add("pressed");
        public void WhenColliderClicked() => Heard.Add("clicked");
        public void WhenColliderTouched(Collider other) => Heard.Add("touched " + other.Node);
    }

    readonly TestHost test = new();
    public void Dispose() => test.Dispose();

    Node Panel(string name, float width, float height, float x = 0, float y = 0, Node? parent = null)
    {
        var node = new Node(name, parent ?? test.Root) { Size = new Vector2(width, height), Anchored = new Vector2(x, y) };
        node.Add<Image>();
        return node;
    }

    [Theory]
    [InlineData(720, 1560, "the shape of the picture")]
    [InlineData(1600, 900, "a wide window: bars at the sides")]
    [InlineData(400, 1500, "a narrow one: bars above and below")]
    [InlineData(270, 480, "a small one")]
    public void A_tap_hits_what_is_seen_in_a_window_of_any_shape(int width, int height, string because)
    {
        Screen.Resize(width, height);
        var scale = Math.Min(width / Math.Clamp(1560f * width / height, 660, 880), height / 1560f);
        var ear = Panel("button", 100, 100, x: 200, y: -300).Add<Ear>();

        var middle = new Vector2(width / 2f + 200 * scale, height / 2f + 300 * scale);
        Click(middle);
        Click(middle + new Vector2(52 * scale, 0));

        Assert.True(ear.Heard.Count(h => h == "click") == 1, because);
    }

    [Fact]
    public void Pages_that_wait_beside_the_picture_are_not_hit_on_the_bars()
    {
        Screen.Resize(2000, 1000);
        var ear = Panel("next page", 720, 1560, x: 800).Add<Ear>();
        Click(new Vector2(1500, 500));
        Assert.Empty(ear.Heard);
    }

    void Click(Vector2 pixels)
    {
        InputQueue.PointerDown(0, pixels);
        InputQueue.PointerUp(0, pixels);
        test.Step();
    }

    [Fact]
    public void The_nearest_ancestor_that_handles_it_hears_it_with_all_its_components()
    {
        var outer = Panel("outer", 400, 400).Add<Ear>();
        var inner = Panel("inner", 300, 300, parent: outer.Node);
        var (first, second) = (inner.Add<Ear>(), inner.Add<Ear>());
        var leaf = Panel("leaf", 100, 100, parent: inner);

        test.Tap(leaf);

        Assert.Equal(["enter", "down", "up", "click", "exit"], first.Heard);
        Assert.Equal(first.Heard, second.Heard);
        Assert.Empty(outer.Heard);
    }

    [Theory]
    [InlineData("clear", false, "an invisible picture still catches")]
    [InlineData("passing", true, "one that does not catch lets it through")]
    [InlineData("deaf canvas", true, "a deaf canvas lets it through")]
    [InlineData("deaf group", true, "so does a group")]
    [InlineData("inactive", true, "what is not there catches nothing")]
    public void What_a_curtain_above_lets_through(string kind, bool heard, string because)
    {
        var ear = Panel("button", 100, 100).Add<Ear>();
        var curtain = Panel("curtain", 720, 1560);
        var image = curtain.Get<Image>()!;
        if (kind == "clear") image.Color = Color.Clear;
        if (kind == "passing") image.Catches = false;
        if (kind == "deaf canvas") curtain.Add<Canvas>(c => (c.Order, c.IsDeaf) = (5, true));
        if (kind == "deaf group") curtain.Add<Group>().Catches = false;
        if (kind == "inactive") curtain.Active = false;

        test.Tap(ear.Node);

        Assert.True(ear.Heard.Contains("click") == heard, because);
    }

    [Fact]
    public void A_button_is_hit_only_where_its_mask_shows_it()
    {
        var window = Panel("window", 200, 200);
        window.Add<Mask>();
        var ear = Panel("button", 400, 100, parent: window).Add<Ear>();

        test.Tap(new Vector2(150, 0));
        Assert.Empty(ear.Heard);
        test.Tap(new Vector2(90, 0));
        Assert.Contains("click", ear.Heard);
    }

    [Fact]
    public void A_mouse_that_rests_leaves_what_is_covered_meanwhile()
    {
        var ear = Panel("button", 100, 100).Add<Ear>();
        test.Move(ear.Node.Middle(), finger: 0);
        var popup = Panel("popup", 720, 1560);
        test.Steps(15);
        Assert.Equal(["enter", "exit"], ear.Heard);
        popup.Destroy();
        test.Steps(15);
        Assert.Equal(["enter", "exit", "enter"], ear.Heard);
    }

    [Fact]
    public void A_drag_takes_the_press_away_from_the_button_in_it()
    {
        var list = Panel("list", 400, 800).Add<Dragged>();
        var button = Panel("button", 300, 300, parent: list.Node).Add<Ear>();

        test.Drag(button.Node, new Vector2(0, 100));
        Assert.Equal(["ready", "start", "drag", "end"], list.Heard);
        Assert.Equal(["enter", "down", "up", "exit"], button.Heard);

        button.Heard.Clear();
        test.Drag(button.Node, new Vector2(0, PointerShake)); // no finger holds quite still
        Assert.Contains("click", button.Heard);
    }

    const float PointerShake = 8;

    [Fact]
    public void Fingers_press_side_by_side_and_one_that_is_taken_away_clicks_nothing()
    {
        var left = Panel("left", 100, 100, x: -200).Add<Ear>();
        var right = Panel("right", 100, 100, x: 200).Add<Ear>();

        test.Press(left.Node, finger: 1);
        test.Press(right.Node, finger: 2);
        Assert.Equal((2, right.Node.Middle()), (Controls.Touches.Count, Controls.Pointer));
        InputQueue.PointerLost(1);
        test.Release(right.Node, finger: 2);

        Assert.Equal(["enter", "down", "up", "exit"], left.Heard);
        Assert.Contains("click", right.Heard);
    }

    [Theory]
    [InlineData(false, 0.15, false)]
    [InlineData(false, 0.25, true)]
    [InlineData(true, 0.4, false)]
    [InlineData(true, 0.55, true)]
    public void More_clicks_than_one_do_not_hit_what_came_to_light_under_the_first(bool keepsPlace, double pause, bool isMeant)
    {
        var below = Panel("below", 100, 100).Add<Ear>();
        var above = Panel("above", 100, 100);
        above.Add<Button>(button => button.KeepsPlace = keepsPlace).Clicked += () => above.Active = false;
        test.Tap(above);
        for (var more = 0; more < 2; more++)
        {
            test.Step(pause);
            test.Tap(below.Node);
        }
        Assert.Equal(isMeant, below.Heard.Contains("click"));
    }

    [Fact]
    public void The_nearest_piece_is_pressed_also_below_an_interface()
    {
        Piece Put(string name, float z)
        {
            var node = new Node(name, test.Root) { Size = new Vector2(78) };
            node.Add<Collider>();
            node.LocalPosition = new Vector3(0, 0, z);
            return node.Add<Piece>();
        }
        var near = Put("near", -3);
        var (one, other) = (near, near.Node.Add<Piece>());
        var far = Put("far", 10);
        var above = Panel("interface", 720, 1560).Add<Ear>();

        test.Tap(Vector2.Zero);

        Assert.Equal(["pressed", "clicked"], one.Heard.Where(h => !h.StartsWith("touched")));
        Assert.Equal(one.Heard, other.Heard);
        Assert.DoesNotContain("pressed", far.Heard);
        Assert.Contains("click", above.Heard);
    }

    [Fact]
    public void Colliders_tell_once_that_they_touch()
    {
        var still = new Node("still", test.Root) { Size = new Vector2(100) };
        still.Add<Collider>();
        var piece = new Node("piece", test.Root) { Size = new Vector2(100), Anchored = new Vector2(300, 0) };
        piece.Add<Collider>();
        var heard = piece.Add<Piece>().Heard;

        foreach (var x in new float[] { 120, 90, 10, 150, 50 })
        {
            piece.Anchored = new Vector2(x, 0);
            test.Step();
        }

        Assert.Equal(["touched still", "touched still"], heard);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_held_mouse_or_finger_paints_what_it_comes_over(int finger)
    {
        Ear[] tiles = [Panel("a", 100, 100).Add<Ear>(), Panel("b", 100, 100, x: 100).Add<Ear>()];
        test.Press(tiles[0].Node, finger);
        test.Move(tiles[1].Node.Middle(), finger);
        Assert.True(Controls.IsHeld("MouseLeft"));
        Assert.Equal(["enter"], tiles[1].Heard);
        test.Release(tiles[1].Node, finger);
        Assert.True(Controls.WentUp("MouseLeft") && !Controls.IsHeld("MouseLeft"));
        Assert.DoesNotContain("click", tiles[0].Heard.Concat(tiles[1].Heard));
    }

    [Fact]
    public void Keys_are_down_for_one_frame_and_held_until_they_go_up()
    {
        InputQueue.KeyDown("A");
        test.Step();
        Assert.True(Controls.WentDown("A") && Controls.IsHeld("A") && Controls.AnyWentDown);
        InputQueue.KeyDown("A"); // the keyboard repeats it
        test.Step();
        Assert.True(!Controls.WentDown("A") && Controls.IsHeld("A") && !Controls.AnyWentDown);
        InputQueue.KeyUp("A");
        InputQueue.Back();
        test.Step();
        Assert.True(Controls.WentUp("A") && !Controls.IsHeld("A") && Controls.WentDown("Escape"));
        test.Step();
        Assert.False(Controls.WentUp("A") || Controls.WentDown("Escape") || Controls.IsHeld("Escape"));
    }
}
