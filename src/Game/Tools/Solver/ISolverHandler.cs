namespace KestromModule.CheatPad;

/// The game, for whoever lets it play by itself.
public interface ISolverHandler
{
    int GetLastLevelIndex();
    void StartLevel(int levelIndex);
    /// Plays the loaded level. Its end is reported to `SolverManager.OnLevelFinished`.
    void StartSolver();
    void StopSolver();
    /// Which spreadsheet takes the results.
    string GetGoogleSheetId();
}
