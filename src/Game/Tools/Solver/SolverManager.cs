/*
 * Runs a loop over the levels and their repeated games. StartSolver with a setting resets the run
 * and starts the first game through the handler. The handler reports to OnLevelFinished, which
 * logs and counts the game, moves to the next level where due and starts another game, until the
 * list is used up and StopSolver ends the run.
 */
namespace KestromModule.CheatPad;

/// <summary>Lets the game play a list of levels by itself, each as often as wanted, and hands on every result.</summary>
public sealed partial class SolverManager : Singleton<SolverManager>
{
    ISolverHandler? solverHandler;
    List<int> levels = [];
    int levelOrder, playCount;

    public SolverSetting? SolverSetting { get; set; }
    public bool IsActive { get; private set; }
    /// <summary>Of the present level, so far.</summary>
    public int CurrentPlayCount => playCount;
    public int TotalLevelCount => levels.Count;
    /// <summary>
    /// Stays at the last level once the list is used up. An empty list makes Clamp throw, so
    /// StartSolver looks for the end before it reads this.
    /// </summary>
    public int CurrentLevelIndex => levels[Math.Clamp(levelOrder, 0, levels.Count - 1)];

    public void SetSolverHandler(ISolverHandler handler) => solverHandler = handler;
    public int GetLastLevelIndex() => solverHandler?.GetLastLevelIndex() ?? -1;

    public void StartSolver(SolverSetting setting)
    {
        if (solverHandler == null)
        {
            NativeInterface.ShowAlert("Error", "Require ISolverHandler", "OK", null);
            return;
        }
        InitializeSolver(setting);
        StartSolver();
    }

    public void InitializeSolver(SolverSetting setting)
    {
        // Comes before CreateLogger, which reads the sheet's name from it.
        SolverSetting = setting;
        levels = CreateLevels(setting);
        (levelOrder, playCount, logRow) = (0, 0, FirstRow);
        LogDataList.Clear();
        IsActive = true;
        CreateLogger(createSheet: true, SheetHeader);
    }

    /// <summary>The next game, or the end.</summary>
    public void StartSolver()
    {
        if (levelOrder >= levels.Count)
        {
            StopSolver();
            return;
        }
        solverHandler!.StartLevel(CurrentLevelIndex);
        solverHandler.StartSolver();
    }

    /// <summary>
    /// IsActive falls first, so a result that the handler reports while it stops is ignored.
    /// </summary>
    public void StopSolver()
    {
        (IsActive, playCount) = (false, 0);
        WriteWaiting();
        solverHandler?.StopSolver();
    }

    /// <summary>The next game begins a frame later, unless somebody has stopped the run, or begun another.</summary>
    public void OnLevelFinished(bool isWon, IBaseSheetData result)
    {
        if (!IsActive) return;
        JustFinishLevel(isWon, result);
        var run = SolverSetting;
        // A handler may report from within its own StartSolver, as GameSolver does. Starting the
        // next game right here would nest the calls deeper with each game.
        TaskManager.DoNextFrame(() =>
        {
            if (IsActive && SolverSetting == run) StartSolver();
        });
    }

    public void JustFinishLevel(bool isWon, IBaseSheetData result)
    {
        if (!IsActive) return;
        Log.Plain($"<color=lime>OnLevelFinished: {isWon}</color>");
        playCount++;
        // Comes before the move to the next level, so a log handler still finds this game's level
        // and count.
        SendLog(result);
        // With a playCount of 3 a level gets three games, or fewer if advanceAfterWinning is set
        // and one is won.
        if (playCount >= SolverSetting!.playCount || isWon && SolverSetting.advanceAfterWinning) GoNextLevel();
    }

    public void GoNextLevel()
    {
        playCount = 0;
        levelOrder++;
    }
}
