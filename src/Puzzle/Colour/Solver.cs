namespace Tessaro;

/// <summary>Plays a level to its end, all within the call.</summary>
public sealed class Solver(ISolverAI solverAI, SimulationController? controller = null)
{
    const int MostTaps = 5000;

    public ISolverAI SolverAI { get; } = solverAI;
    public SimulationController Controller { get; } = controller ?? new SimulationController();

    public SolverResult Solve(Level level)
    {
        Controller.StartGame(level, isReplay: false);
        var taps = new List<int>();
        var result = SimulationResult.OnProgress;
        while (result == SimulationResult.OnProgress)
        {
            var index = SolverAI.GetIndexToInput(Controller);
            if (index == -1) break;
            result = Controller.SimulationInput(index);
            taps.Add(index);
            if (taps.Count < MostTaps) continue;
            Log.Plain("solver something wrong. safe stop!");
            break;
        }
        return new SolverResult { gameResult = ToGameResult(result), tileIndices = taps };
    }

    static GameResult ToGameResult(SimulationResult result) => result switch
    {
        SimulationResult.Clear => GameResult.Clear,
        SimulationResult.Fail => GameResult.Fail,
        _ => GameResult.Error,
    };
}
