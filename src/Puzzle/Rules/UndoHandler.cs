namespace Tessaro.UndoSystem;

/// <summary>The moves made so far. A move is a command that nothing triggered, and all that it triggered after it.</summary>
public sealed class UndoHandler
{
    public Stack<ICommand> DoStack { get; } = new();
    public bool IsEmpty => DoStack.Count == 0;

    /// <summary>The command lies on the stack before it runs, so that what it sets off lies above it and is undone first.</summary>
    public void Do(ICommand command)
    {
        DoStack.Push(command);
        command.Redo();
    }

    public void Undo()
    {
        while (DoStack.TryPop(out var command))
        {
            command.Undo();
            if (!command.TriggeredFromPrev) return;
        }
    }

    public void Reset() => DoStack.Clear();
}
