namespace Tessaro;

public sealed class SolverResult
{
    public GameResult gameResult;
    /// <summary>The tapped tiles in their order.</summary>
    public List<int> tileIndices = [];
}
