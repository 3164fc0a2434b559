using System.Numerics;

namespace Fennoway.Game;

/// <summary>On a button, or around many: nobody presses them in vain while the screen is locked. The last one pressed stays down, and is clicked as
/// soon as nothing lies before it any more.</summary>
public sealed class EarlyPress : Component
{
    Button? held;
    Pointer? finger;

    /// <summary>A lock tells what it has kept off.</summary>
    public static void Hear(Pointer pointer)
    {
        if (BehindLocks(pointer.Position)?.Above<Button>() is not { } button || button.Node.Above<EarlyPress>() is not { } around) return;
        // The second press on a film's cross is none on the gear behind it. PLAY comes where the button that led to it was pressed.
        if (around.Node == button.Node || !pointer.MayMeanLast) around.Hold(button, pointer);
    }

    void Hold(Button? button, Pointer? by = null)
    {
        held?.IsHeldDown = false;
        (held, finger) = (button, by);
        held?.IsHeldDown = true;
    }

    protected override void EachFrame()
    {
        // Who wants to scroll presses nothing.
        if (finger is { IsPulled: true }) Hold(null);
        if (finger is { Pressed: not null }) return;
        // The mouse goes on to other things.
        finger = null;
        if (held != null && !ScreenLock.IsLock && !ScreenMultiLock.IsLock) ClickIfFree(held);
    }

    void ClickIfFree(Button button)
    {
        var middle = button.Node.Position;
        var top = BehindLocks(new(middle.X, middle.Y));
        // A popup comes first.
        if (top != null && top.Above<EarlyPress>() != this) return;
        Hold(null);
        if (top?.Above<Button>() == button && button.Answers) button.Click();
    }

    protected override void WhenDisabled() => Hold(null);

    static Node? BehindLocks(Vector2 place) => DrawList.Now().Items
        .LastOrDefault(item => item.Catches && item.Contains(place) && item.Graphic.Node.Above<IndicatorWithMessage>() == null).Graphic?.Node;
}
