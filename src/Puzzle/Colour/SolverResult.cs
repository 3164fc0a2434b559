namespace Tessaro;

public sealed class SolverResult
{
    public GameResult gameResult;
    /// The tapped tiles in their order.
    public List<int> tileIndices = [];
}
