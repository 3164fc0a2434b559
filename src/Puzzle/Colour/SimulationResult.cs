namespace Tessaro;

public enum SimulationResult
{
    OnProgress,
    Error,
    Clear,
    Fail,
}
