namespace Fennoway.Engine;

/// <summary>The text that is copied and pasted. The window ties it to the desktop's; without one it is the game's own.</summary>
public static class Clipboard
{
    sealed class State { public string Text = ""; public Func<string>? Read; public Action<string>? Write; }

    static State My => Run.Get<State>();

    public static string Text
    {
        get => My.Read?.Invoke() ?? My.Text;
        set { My.Text = value; My.Write?.Invoke(value); }
    }

    public static void Connect(Func<string> read, Action<string> write) => (My.Read, My.Write) = (read, write);
}
