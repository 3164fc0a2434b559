namespace Tessaro.UndoSystem;

public interface ICommand
{
    void Do();
    void Redo();
    void Undo();
    /// Belongs to the command before it: both are undone together.
    bool TriggeredFromPrev { get; }
}
