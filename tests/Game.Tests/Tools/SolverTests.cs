using KestromModule.CheatPad;
using KestromModule.ConfigurationSystem;

namespace Fennoway.Tests.Game;

public sealed class SolverTests : IDisposable
{
    readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>Wins every level of ten, and remembers which.</summary>
    sealed class QuickSolver : ISolverHandler, ISolverLogHandler
    {
        public readonly List<int> Played = [];
        public readonly List<IBaseSheetData> Results = [];
        public int GetLastLevelIndex() => 10;
        public void StartLevel(int levelIndex) => Played.Add(levelIndex);
        public void StartSolver() => SolverManager.Instance.OnLevelFinished(true, Won(Played[^1]));
        public void StopSolver() { }
        public string GetGoogleSheetId() => "sheet";
        public void OnEndGame(IBaseSheetData result) => Results.Add(result);
    }

    internal static SolverResult Won(int level) => new() { LevelIndex = level, EndResult = "WIN", RetryCount = 2, InitialMoveCount = 30, UsedMoveCount = 18 };

    static QuickSolver Play(TestHost app, string levels, int times = 1, bool advances = false, string sheet = "", int random = 0)
    {
        var solver = new QuickSolver();
        SolverManager.Instance.SetSolverHandler(solver);
        SolverManager.Instance.StartSolver(new SolverSetting(sheet, levels, random > 0, random, advances, times, 3));
        app.Until(() => !SolverManager.Instance.IsActive);
        return solver;
    }

    [Theory]
    [InlineData("1-3,7,x,9-", 1, false, "1 2 3 7 9 10")]
    [InlineData("8-2147483647", 1, false, "8 9 10")]
    [InlineData("5-3, -4 ,2", 1, false, "1 2 3 4 2")]
    [InlineData("3,4", 2, false, "3 3 4 4")]
    [InlineData("3,4", 3, true, "3 4")]
    [InlineData("", 1, false, "")]
    public void Which_levels_are_played(string levels, int times, bool advances, string played)
    {
        using var app = new TestApp();
        Assert.Equal(played, string.Join(' ', Play(app, levels, times, advances).Played));
        Assert.Equal(5, Play(app, "1-100", random: 5).Played.Distinct().Count());
    }

    [Fact]
    public void After_a_run_that_was_stopped_the_next_level_counts_as_a_first_try()
    {
        using var app = new TestApp();
        SolverManager.Instance.SetSolverHandler(new QuickSolver());
        SolverManager.Instance.StartSolver(new SolverSetting("", "1", false, 0, false, playCount: 5, 3));
        SolverManager.Instance.StopSolver();
        Assert.Equal("1", new Match3SolverResult().GetValue()[3]);
    }

    [Fact]
    public void Every_result_has_its_row_below_what_the_sheet_holds_already()
    {
        using var app = new TestApp(folder.Path);
        SolverManager.Instance.SheetHeader = new Match3SolverHeader();
        Play(app, "1-2", sheet: "a/../b");
        // Five do not fill a block; they are written when the run ends.
        SolverManager.Instance.SendLogLevelCount = 2;
        Play(app, "3-7", times: 1, sheet: "a/../b");
        var lines = File.ReadAllLines($"{folder.Path}/sheets/a____b.csv");
        Assert.StartsWith("RepoId,AppVersion", lines[0]);
        Assert.Equal(Enumerable.Range(1, 7).Select(level => $"{level},WIN,2,30,18"), lines.Skip(1));
    }

    [Fact]
    public void A_tester_lets_the_machine_play_levels_into_a_file()
    {
        using var game = TestedGame.Start(folder);
        game.OpenTab("Solver");
        TestedGame.Field("Levels").Text = "1-3,0,9999";
        game.Press("SOLVE");
        game.Until(() => !SolverManager.Instance.IsActive);
        game.Step();
        var rows = File.ReadAllLines(Directory.GetFiles($"{folder.Path}/sheets").Single());
        Assert.Equal(["1,1", "2,1", "3,1", "0,1", "9999,1"], rows.Skip(1).Select(row => string.Join(',', row.Split(',')[2..4])));
        Assert.All(rows[1..4], row => Assert.Matches(",(WIN|MOVE),", row));
        // There are no such levels.
        Assert.All(rows[4..], row => Assert.Contains(",INVALID_SOLVER,", row));
        Assert.Equal(2, SolverView.JobNumber);
        Assert.True(TestedGame.Pad.Node.AllBelow<PushButton>().Single(button => button.Text == "SOLVE").IsInteractable);
        Assert.Empty(game.Failures);
    }

    [Fact]
    public void A_script_plays_levels_and_the_program_ends_when_the_last_result_has_arrived()
    {
        using var app = new TestApp();
        using var server = new WebServer();
        var last = new TaskCompletionSource();
        Configuration.Set("SolverLogUrl", server.Url);
        server.Answer("/log.xlg", reply => server.Calls.Length < 3 ? reply.Send("") : last.Task);
        var handler = new PexmoSolverEnvironmentArgumentHandler(new Match3SolverHeader(), new QuickSolver(), timeScale: 2);
        EnvironmentArgumentHelper.AddHandler(handler);
        EnvironmentArgumentHelper.ParseArguments([$"RunGroup={folder.Path}/A & B"]);
        Assert.False(EnvironmentArgumentHelper.HasValidHandler);
        EnvironmentArgumentHelper.ParseArguments(["levels=4-5"]);
        EnvironmentArgumentHelper.ActivateHandler();

        app.Meanwhile(() => server.Calls.Length == 3);
        Assert.False(app.Host.IsOver);
        last.SetResult();
        app.Meanwhile(() => app.Host.IsOver);
        Assert.Contains("A%20%26%20B&LevelIndex=4&", string.Concat(server.Calls.Select(call => call.Path)));
        Assert.EndsWith("&v1=5&v2=WIN&v3=2&v4=30&v5=18", server.Calls.Single(call => call.Path.Contains("LevelIndex=5")).Path);
        Assert.Contains(server.Calls, call => call.Path.Contains("&LevelIndex=0&") && call.Path.Contains("&EndResult=TOTAL&"));
        var log = File.ReadAllLines(Directory.GetFiles($"{folder.Path}/A & B").Single());
        Assert.StartsWith("StartApplication: ", log[0]);
        Assert.Contains("Result: 5\tWIN\t2\t30\t18", log);
    }

    [Fact]
    public void A_script_does_not_wait_for_results_that_cannot_be_written()
    {
        using var app = new TestApp();
        File.WriteAllText($"{folder.Path}/full", "");
        EnvironmentArgumentHelper.AddHandler(new PexmoSolverEnvironmentArgumentHandler(new Match3SolverHeader(), new QuickSolver(), timeScale: 1));
        EnvironmentArgumentHelper.ParseArguments([$"RunGroup={folder.Path}/full", "Levels=1-9"]);
        EnvironmentArgumentHelper.ActivateHandler();
        app.Step();
        Assert.True(app.Host.IsOver);
        Assert.StartsWith("The results cannot be written", Fennoway.Engine.App.Failure);
    }
}
