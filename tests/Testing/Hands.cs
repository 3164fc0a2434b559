using System.Numerics;

namespace Fennoway.Testing;

/// <summary>A player's fingers and keys: everything goes through the window's input, a frame for each event.
/// Places are the world's units, from the middle of the picture.</summary>
public static class Hands
{
    /// <summary>Where a finger aims at a node: the middle of its rectangle.</summary>
    public static Vector2 Middle(this Node node)
    {
        var corners = node.WorldCorners();
        var middle = (corners[0] + corners[2]) / 2;
        return new Vector2(middle.X, middle.Y);
    }

    public static void Press(this TestHost test, Vector2 at, int finger = 1) =>
        Then(test, () => InputQueue.PointerDown(finger, Screen.ToWindow(at)));

    public static void Move(this TestHost test, Vector2 to, int finger = 1) =>
        Then(test, () => InputQueue.PointerMove(finger, Screen.ToWindow(to)));

    public static void Release(this TestHost test, Vector2 at, int finger = 1) =>
        Then(test, () => InputQueue.PointerUp(finger, Screen.ToWindow(at)));

    public static void Press(this TestHost test, Node node, int finger = 1) => test.Press(node.Middle(), finger);
    public static void Release(this TestHost test, Node node, int finger = 1) => test.Release(node.Middle(), finger);

    public static void Tap(this TestHost test, Node node) => test.Tap(node.Middle());

    public static void Tap(this TestHost test, Vector2 at)
    {
        test.Press(at);
        test.Release(at);
    }

    /// <summary>A drag in ten frames. Let go at once after the last move, it is a flick; with a rest, it is not.</summary>
    public static void Drag(this TestHost test, Vector2 from, Vector2 to, bool rests = false)
    {
        test.Press(from);
        for (var i = 1; i <= 10; i++) test.Move(Vector2.Lerp(from, to, i / 10f));
        if (rests) test.Steps(30);
        test.Release(to);
    }

    public static void Drag(this TestHost test, Node node, Vector2 by, bool rests = false) =>
        test.Drag(node.Middle(), node.Middle() + by, rests);

    public static void Wheel(this TestHost test, Node over, float notches) =>
        Then(test, () => InputQueue.Wheel(Screen.ToWindow(over.Middle()), new Vector2(0, notches)));

    /// <summary>Into the text input that was tapped.</summary>
    public static void Type(this TestHost test, string text) => Then(test, () => InputQueue.Typed(text));

    /// <summary>One after another; the others are held meanwhile: Key("A", "Control").</summary>
    public static void Key(this TestHost test, string key, params string[] held)
    {
        foreach (var other in held) InputQueue.KeyDown(other);
        Then(test, () => InputQueue.KeyDown(key));
        InputQueue.KeyUp(key);
        foreach (var other in held) InputQueue.KeyUp(other);
        test.Step();
    }

    static void Then(TestHost test, Action input)
    {
        input();
        test.Step();
    }
}
