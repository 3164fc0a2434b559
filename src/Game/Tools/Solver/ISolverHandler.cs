namespace KestromModule.CheatPad;

/// <summary>The game, for whoever lets it play by itself.</summary>
public interface ISolverHandler
{
    int GetLastLevelIndex();
    void StartLevel(int levelIndex);
    /// <summary>Plays the loaded level. Its end is reported to `SolverManager.OnLevelFinished`.</summary>
    void StartSolver();
    void StopSolver();
    /// <summary>Which spreadsheet takes the results.</summary>
    string GetGoogleSheetId();
}
