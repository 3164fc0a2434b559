using System.Numerics;

namespace Fennoway.Tests.Engine;

public sealed class ControlTests : IDisposable
{
    readonly TestHost test = new();
    public void Dispose() => test.Dispose();

    T Make<T>(float x = 0, float y = 0, Node? parent = null, Action<T>? set = null) where T : Control, new()
    {
        var node = new Node(typeof(T).Name, parent ?? test.Root) { Size = new Vector2(200, 60), Anchored = new Vector2(x, y) };
        node.Add<Image>();
        return node.Add(set);
    }

    [Fact]
    public void A_button_shows_its_state_and_answers_only_while_it_may()
    {
        var colors = new StateColors(Color.White, Color.Of("#eeeeee"), Color.Of("#888888"), Color.White, Color.Of("#444444"));
        var panel = new Node("panel", test.Root).Add<Group>();
        var button = Make<Button>(parent: panel.Node, set: b => b.Colors = colors);
        var (clicks, states) = (0, new List<ControlState>());
        button.Clicked += () => clicks++;
        button.StateChanged += states.Add;

        test.Press(button.Node);
        test.Steps(10);
        Assert.Equal(colors.Pressed, button.Node.Get<Image>()!.Tint);
        test.Release(button.Node);
        test.Tap(new Vector2(0, 500));
        Assert.Equal([ControlState.Over, ControlState.Selected, ControlState.Pressed, ControlState.Selected, ControlState.Normal], states);

        panel.IsInteractable = false;
        Assert.Equal(ControlState.Disabled, button.State);
        test.Tap(button.Node);
        panel.IsInteractable = true;
        Assert.Equal((1, ControlState.Normal), (clicks, button.State));
    }

    [Fact]
    public void One_of_a_group_is_on()
    {
        var group = new Node("group", test.Root).Add<ToggleGroup>();
        Toggle[] toggles = [.. Enumerable.Range(0, 3).Select(i => Make<Toggle>(y: i * 100, set: t => t.Group = group))];
        var heard = new List<string>();
        for (var i = 0; i < 3; i++)
        {
            var name = i;
            toggles[i].Changed += on => heard.Add($"{name} {on}");
        }

        test.Tap(toggles[0].Node);
        test.Tap(toggles[2].Node);
        test.Tap(toggles[2].Node); // stays on, as the only one

        Assert.Equal(["0 True", "0 False", "2 True"], heard);
        Assert.Equal(toggles[2], group.Selected);
    }

    [Fact]
    public void A_slider_follows_the_finger_and_stops_at_its_ends()
    {
        var slider = Make<Slider>(set: s => (s.High, s.IsWhole) = (10, true));
        test.Tap(new Vector2(-38, 0));
        Assert.Equal(3, slider.Value);
        test.Drag(slider.Node, new Vector2(500, 30));
        Assert.Equal(10, slider.Value);
    }

    [Fact]
    public void A_drop_down_closes_with_the_choice_or_with_a_tap_beside_it()
    {
        var choice = Make<DropDown>(set: d => d.Options.AddRange(["all", "errors", "none"]));
        test.Tap(choice.Node);
        test.Tap(new Vector2(300, 600));
        Assert.False(choice.IsOpen);

        test.Tap(choice.Node);
        test.Tap(choice.Node.Find("List/errors")!);
        Assert.Equal((1, false), (choice.Value, choice.IsOpen));
    }

    TextInput Input(Action<TextInput>? set = null)
    {
        var input = Make<TextInput>();
        var text = new Node("Text", input.Node) { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One };
        input.Label = text.Add<Label>(l => (l.Size, l.Align) = (20, TextAlign.Left));
        set?.Invoke(input);
        return input;
    }

    [Theory]
    [InlineData("Ada", null, "Ada")]
    [InlineData("Ada Lovelace", 5, "Ada L")]
    [InlineData("ok 👩‍🚀", 6, "ok ")]
    [InlineData("two\nlines", null, "twolines")]
    public void Typed_text_keeps_to_its_limit_and_cuts_no_character(string typed, int? limit, string expected)
    {
        var input = Input(i => i.Limit = limit);
        test.Tap(input.Node);
        test.Type(typed);
        Assert.Equal(expected, input.Text);
        Assert.Equal(expected, input.Label!.Text);
    }

    [Fact]
    public void A_long_text_moves_so_that_the_caret_is_seen()
    {
        var input = Input();
        var home = input.Label!.Node.Anchored;
        test.Tap(input.Node);
        test.Type(new string('m', 40));
        test.Step();
        Assert.True(input.Label.Node.Anchored.X < home.X - 100);
        test.Key("Home");
        Assert.Equal(home, input.Label.Node.Anchored);
    }

    [Fact]
    public void Keys_that_are_up_again_within_a_long_frame_count_together()
    {
        var input = Input();
        test.Tap(input.Node);
        test.Type("red blue");
        InputQueue.KeyDown("Control");
        InputQueue.KeyDown("A");
        InputQueue.KeyUp("A");
        InputQueue.KeyUp("Control");
        test.Step();
        test.Type("green");
        Assert.Equal("green", input.Text);
    }

    [Fact]
    public void Keys_move_select_copy_and_delete()
    {
        var input = Input();
        test.Tap(input.Node);
        test.Type("red blue green");
        test.Key("Left", "Control");
        test.Key("Left", "Shift", "Control");
        test.Key("X", "Control");
        Assert.Equal(("red green", "blue "), (input.Text, Clipboard.Text));
        test.Key("End");
        test.Key("V", "Control");
        test.Key("Home");
        test.Key("Delete");
        test.Key("Backspace");
        Assert.Equal("ed greenblue ", input.Text);
        test.Key("A", "Control");
        test.Type("새");
        Assert.Equal("새", input.Text);
    }

    [Fact]
    public void Letters_of_a_text_are_no_commands_and_escape_only_ends_the_typing()
    {
        var input = Input();
        var commands = 0;
        void Count() => commands += Controls.WentDown("A") || Controls.WentDown("Escape") ? 1 : 0;

        test.Tap(input.Node);
        Assert.True(Typing.IsWanted);
        InputQueue.KeyDown("A");
        test.Step();
        Count();
        InputQueue.KeyUp("A");
        InputQueue.Back();
        test.Step();
        Count();

        Assert.Equal((0, false, false), (commands, Typing.IsWanted, input.IsFocused));
        InputQueue.Back();
        test.Step();
        Assert.True(Controls.WentDown("Escape"));
    }

    [Fact]
    public void An_input_method_shows_what_it_has_not_finished_and_enter_submits()
    {
        var input = Input();
        var submitted = "";
        input.Submitted += text => submitted = text;
        test.Tap(input.Node);
        test.Type("a");
        InputQueue.Composing("ㅎ");
        test.Step();
        Assert.Equal(("a", "aㅎ"), (input.Text, input.Label!.Text));
        test.Type("한");
        test.Key("Enter");
        Assert.Equal(("a한", "a한", false), (submitted, input.Label.Text, input.IsFocused));
    }
}
