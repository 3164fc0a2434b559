using System.Numerics;

namespace Fennoway.Tests.Game;

public sealed class PushButtonTests
{
    [Fact]
    public void It_is_lighter_only_under_a_mouse_that_can_press_it()
    {
        using var app = new TestApp();
        var button = Kit.Button("Next", Tone.Yellow);
        button.Node.SetParent(app.Root);
        var (plain, grey) = (Tone.Yellow, Tone.Grey);
        Assert.Equal(plain, Shown());

        app.Move(button.Node.Middle(), finger: 0);
        Assert.Equal(plain.Lighter, Shown());
        app.Press(button.Node, finger: 0);
        app.Release(button.Node, finger: 0);
        Assert.Equal(plain.Lighter, Shown());
        button.IsInteractable = false;
        Assert.Equal(grey, Shown());
        button.IsInteractable = true;
        app.Move(new Vector2(0, 500), finger: 0);
        Assert.Equal(plain, Shown());
        app.Tap(button.Node);
        Assert.Equal(plain, Shown());

        Tone Shown() => new[] { plain, plain.Lighter, grey, grey.Lighter }.Single(tone => button.Face.Picture == button.Shape.Face(tone, pressed: false));
    }

    [Fact]
    public void It_turns_grey_and_back_also_while_it_is_held_down()
    {
        using var app = new TestApp();
        var button = Kit.Button("Next", Tone.Yellow);
        button.Node.SetParent(app.Root);
        button.IsHeldDown = true;
        foreach (var (isOn, tone) in new[] { (false, Tone.Grey), (true, Tone.Yellow) })
        {
            button.IsInteractable = isOn;
            Assert.Equal(button.Shape.Face(tone, pressed: true), button.Face.Picture);
        }
    }
}
