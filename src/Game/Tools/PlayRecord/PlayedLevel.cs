using Tessaro;

namespace KestromModule.CheatPad;

/// <summary>Counts what is played of a level by hand, phase after phase, and reports it when the level is over.</summary>
public sealed class PlayedLevel
{
    int needed;

    public void Begin(Controller controller, int phase) => needed = (phase == 0 ? 0 : needed) + controller.GetRemainMove();

    /// <summary>A level that goes on after a failure is reported again at its end.</summary>
    public void End(int levelIndex, Controller controller, Match3GameEndReason reason) => PlayRecordManager.Instance.SendLog(new Match3SolverResult
    {
        RepoId = DataSetManager.DataSetManager.GetPostfix(),
        LevelIndex = levelIndex + 1,
        CustomEndResult = (int)reason,
        InitialMoveCount = needed,
        UsedMoveCount = needed - controller.GetRemainMove() + controller.Memory.Count,
    }).Forget();
}
