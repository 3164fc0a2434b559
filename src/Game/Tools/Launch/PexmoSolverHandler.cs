namespace KestromModule.CheatPad;

/// <summary>The game's solver, whose end is also the end of an unattended run.</summary>
sealed class PexmoSolverHandler(ISolverHandler internalHandler, PexmoSolverEnvironmentArgumentHandler argumentHandler) : ISolverHandler
{
    public int GetLastLevelIndex() => internalHandler.GetLastLevelIndex();
    public void StartLevel(int levelIndex) => internalHandler.StartLevel(levelIndex);
    public void StartSolver() => internalHandler.StartSolver();
    public string GetGoogleSheetId() => internalHandler.GetGoogleSheetId();

    public void StopSolver()
    {
        internalHandler.StopSolver();
        argumentHandler.OnStopSolver().Forget();
    }
}
