using System.Globalization;

namespace KestromModule.CheatPad;

/// <summary>Plays the levels that a script wants, reports every result, and ends the program.</summary>
public class PexmoSolverEnvironmentArgumentHandler(IBaseSheetData sheetHeader, ISolverHandler solverHandler, float timeScale)
    : IEnvironmentArgumentHandler, ISolverLogHandler
{
    const string RunGroup = "RunGroup", Levels = "Levels", PlayCount = "PlayCount", MoveMultiplier = "MoveMultiplier";

    readonly RealWatch playTime = new(), executionTime = new();
    readonly List<Task> requests = [];
    IReadOnlyDictionary<string, string> parameters = new Dictionary<string, string>();
    string tempFileName = "";

    /// <summary>For whoever derives from it.</summary>
    public virtual string ExtraParameter => Text(nameof(ExtraParameter), "");

    public virtual bool IsValidArgument(IReadOnlyDictionary<string, string> arguments) =>
        arguments.ContainsKey(RunGroup.ToLowerInvariant()) && arguments.ContainsKey(Levels.ToLowerInvariant());

    public virtual void Activate(IReadOnlyDictionary<string, string> arguments)
    {
        parameters = arguments;
        InitializeAutoStartSolver();
        StartSolver();
    }

    /// <summary>Every run keeps its own file in the folder of its group.</summary>
    protected virtual void InitializeAutoStartSolver()
    {
        executionTime.Restart();
        tempFileName = $"{Text(RunGroup, RunGroup)}/{Guid.NewGuid()}.txt";
        Write($"StartApplication: {Clock.Now}");
        foreach (var (key, value) in parameters) Write($"Parameter: {key}: {value}");
    }

    protected virtual void StartSolver()
    {
        playTime.Restart();
        Frame.Speed = timeScale;
        var manager = SolverManager.Instance;
        manager.SheetHeader = sheetHeader;
        manager.SetSolverHandler(new PexmoSolverHandler(solverHandler, this));
        manager.SetSolverLogHandler(this);
        manager.StartSolver(new SolverSetting(
            Text(RunGroup, RunGroup), Text(Levels, "1"), randomMode: false, randomModeCount: 0, advanceAfterWinning: false,
            playCount: int.TryParse(Text(PlayCount, ""), CultureInfo.InvariantCulture, out var plays) ? plays : 1,
            allowedMoveMultiplier: float.TryParse(Text(MoveMultiplier, ""), CultureInfo.InvariantCulture, out var moves) ? moves : 3));
    }

    public virtual void OnEndGame(IBaseSheetData result)
    {
        Send(new DefaultSolverWebRequestParameter
        {
            LevelIndex = result.LevelIndex,
            ExecutionTime = playTime.Elapsed,
            EndResult = result.EndResult,
            InitialMoveCount = result.InitialMoveCount,
            UsedMoveCount = result.UsedMoveCount,
            Values = result.GetValue(),
        });
        Write(string.Create(CultureInfo.InvariantCulture, $"OnEndGame: {playTime.Elapsed.TotalSeconds}"));
        // So that the file says it all where no service listens.
        Write("Result: " + string.Join('\t', result.GetValue()));
        playTime.Restart();
    }

    /// <summary>No level is left. The program ends when the last result has arrived.</summary>
    public async Task OnStopSolver()
    {
        Send(new DefaultSolverWebRequestParameter { ExecutionTime = executionTime.Elapsed, EndResult = "TOTAL" });
        Write(string.Create(CultureInfo.InvariantCulture, $"OnEndSolver: {executionTime.Elapsed.TotalSeconds}"));
        await Task.WhenAll(requests);
        App.Quit();
    }

    void Send(DefaultSolverWebRequestParameter result)
    {
        result.RunGroup = Text(RunGroup, RunGroup);
        requests.Add(SolverWebRequest.SendLog(result));
    }

    string Text(string key, string fallback) => parameters.GetValueOrDefault(key.ToLowerInvariant()) is { Length: > 0 } text ? text : fallback;

    /// <summary>Where that fails the program ends, as the script waits for it.</summary>
    void Write(string line)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(tempFileName)!);
            File.AppendAllText(tempFileName, line + "\n");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            App.Fail($"The results cannot be written: {e.Message}");
        }
    }
}
