namespace Tessaro.UndoSystem;

public class Command(Action? @do, Action? undo, bool triggeredByPrev) : ICommand
{
    public bool TriggeredFromPrev { get; } = triggeredByPrev;

    public void Do() => @do?.Invoke();
    public void Redo() => @do?.Invoke();
    public void Undo() => undo?.Invoke();
}

/// <summary>Hands a kept value to its undo action.</summary>
public class Command<T>(Action? @do, Action<T>? undo, T param, bool triggeredByPrev) : ICommand
{
    public bool TriggeredFromPrev { get; } = triggeredByPrev;

    public void Do() => @do?.Invoke();
    public void Redo() => @do?.Invoke();
    public void Undo() => undo?.Invoke(param);
}
