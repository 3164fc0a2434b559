namespace Tessaro;

public interface ISolverAI
{
    /// The tile to tap next, or -1 when there is none.
    int GetIndexToInput(Controller controller);
}
