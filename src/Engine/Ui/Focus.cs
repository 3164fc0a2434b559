namespace Fennoway.Engine;

/// <summary>The control that was pressed last: it looks selected, and a text input hears the keys.</summary>
public static class Focus
{
    sealed class State { public Control? Control; }

    public static Control? Control => Run.Get<State>().Control.OrNull();

    public static void Set(Control? control)
    {
        var my = Run.Get<State>();
        var before = my.Control;
        if (before == control) return;
        my.Control = control;
        before?.WhenFocused(false);
        control?.WhenFocused(true);
    }

    internal static void Set(Node? node) => Set(node?.Get<Control>() is { Answers: true } control ? control : null);
}
