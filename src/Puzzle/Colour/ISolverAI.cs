namespace Tessaro;

public interface ISolverAI
{
    /// <summary>The tile to tap next, or -1 when there is none.</summary>
    int GetIndexToInput(Controller controller);
}
