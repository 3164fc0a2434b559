namespace Fennoway.Engine;

/// <summary>The system's mouse cursor. A game that draws its own hides it.</summary>
public static class MouseCursor
{
    sealed class State
    {
        public bool IsHidden;
        public Action<bool>? Hide;
    }

    static State My => Run.Get<State>();

    public static bool IsHidden
    {
        get => My.IsHidden;
        set
        {
            My.IsHidden = value;
            My.Hide?.Invoke(value);
        }
    }

    /// <summary>The window tells how it is hidden and shown.</summary>
    public static void Connect(Action<bool> hide) => My.Hide = hide;
}
