using System.Numerics;

namespace Fennoway.Engine;

/// <summary>Whether a text is being typed, for the window: it turns the text keys on and shows the input method at the caret.</summary>
public static class Typing
{
    sealed class State { public bool IsWanted; public Vector2 Caret; public float LineHeight; }

    static State My => Run.Get<State>();

    public static bool IsWanted => My.IsWanted;
    /// <summary>The upper end of the caret, in pixels of the window.</summary>
    public static Vector2 Caret => My.Caret;
    /// <summary>The caret's height in pixels.</summary>
    public static float LineHeight => My.LineHeight;

    internal static void Want(Vector2 caret, float lineHeight) => (My.IsWanted, My.Caret, My.LineHeight) = (true, caret, lineHeight);
    internal static void Stop() => My.IsWanted = false;
}
