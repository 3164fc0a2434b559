namespace Tessaro.UndoSystem;

public interface ICommand
{
    void Do();
    void Redo();
    void Undo();
    /// <summary>Belongs to the command before it: both are undone together.</summary>
    bool TriggeredFromPrev { get; }
}
