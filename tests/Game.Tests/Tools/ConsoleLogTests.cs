using KestromModule.CheatPadConsoleLogExtension;

namespace Fennoway.Tests.Game;

public sealed class ConsoleLogTests : IDisposable
{
    readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    static string Kept => string.Concat(ConsoleLogger.GetAllLogInfos().Reverse().Select(info => info.Title));

    /// <summary>Small letters are plain lines, capitals errors; the oldest comes first.</summary>
    [Theory]
    [InlineData("abcde", 4, 2, "bcde", "the oldest goes")]
    [InlineData("ABcde", 4, 2, "ABde", "errors outlive other lines")]
    [InlineData("ABCde", 4, 2, "ABde", "but not for ever")]
    [InlineData("Abcd", 0, 2, "", "nothing is kept")]
    [InlineData("Abcd", -5, 2, "Abcd", "there is no such limit")]
    public void Which_lines_are_kept(string lines, int most, int errors, string kept, string because)
    {
        using var app = new TestApp();
        Profile.SetUserLv(Profile.ENABLE_CHEAT);
        ConsoleLogger.SetMaxErrorCount(errors);
        ConsoleLogger.SetMaxCount(most);
        Log.Plain("before it was switched on");
        ConsoleLogger.Activate();
        foreach (var line in lines) Log.Write(char.IsUpper(line) ? LogKind.Error : LogKind.Plain, $"{line}");
        Assert.True(kept == Kept, $"{because}: {Kept}");

        ConsoleLogger.ClearExceptError();
        Assert.Equal(string.Concat(kept.Where(char.IsUpper)), Kept);
        Profile.SetUserLv(Profile.DEFAULT_USER_LV);
        ConsoleLogger.ClearAll();
        Log.Plain("not for players");
        Assert.Empty(Kept);
    }

    [Fact]
    public void Threads_write_while_the_tester_reads()
    {
        using var app = new TestApp();
        Profile.SetUserLv(Profile.ENABLE_CHEAT);
        ConsoleLogger.Activate();
        ConsoleLogger.SetMaxCount(50);
        TestHost.OnAnotherThread(() => Parallel.For(0, 500, i =>
        {
            Log.Plain("line");
            if (i % 10 == 0) ConsoleLogger.ClearExceptError();
            Assert.All(ConsoleLogger.GetAllLogInfos(), info => Assert.Equal("line", info.Title));
        }));
        Assert.InRange(ConsoleLogger.CurrentLogCount, 0, 50);
    }

    [Fact]
    public void A_tester_finds_an_error_with_its_stack()
    {
        using var game = TestedGame.Start(folder);
        game.OpenTab("Log");
        // Nothing is kept yet: the panel opens where that is changed.
        game.Tap(TestedGame.Pad.Node.Below<SlideToggle>()!);
        for (var i = 0; i < 249; i++) Log.Plain("tick");
        Log.Exception(new InvalidOperationException("Wheel lost\nsomewhere"));
        game.OpenTab("Cheat");
        game.OpenTab("Log");
        Assert.Equal("1~100 (1/3)", PageInfo);
        View.ShowNextInfo();
        View.ShowNextInfo();
        View.ShowNextInfo();
        Assert.Equal("201~250 (3/3)", PageInfo);

        game.Press("Errors");
        Assert.Equal("1~1 (1/1)", PageInfo);
        game.Tap(TestedGame.Field("Find"));
        game.Type("WHEEL");
        Assert.Equal("1~1 (1/1)", PageInfo);
        game.Key("Enter");
        var row = TestedGame.Pad.Node.Below<ConsoleLogDrawer>()!;
        Assert.EndsWith("] InvalidOperationException: Wheel lost", row.GetTitleText());
        game.Tap(row);
        game.Press("Copy");
        Assert.Contains("Stack Trace... \nSystem.InvalidOperationException: Wheel lost", Clipboard.Text);

        View.CloseDetailLog();
        game.Tap(TestedGame.Field("Find"));
        game.Type("xyz");
        game.Key("Enter");
        Assert.Equal("검색결과 없음", PageInfo);
    }

    [Fact]
    public void A_tester_leaves_out_what_they_do_not_want_to_read()
    {
        using var game = TestedGame.Start(folder);
        game.OpenTab("Log");
        ConsoleLogger.Activate();
        Log.Plain("plain");
        Log.Write(LogKind.Warning, "warning");
        Log.Write(LogKind.Error, "error");
        Log.Plain("M|1|platform");
        View.CloseOption();
        game.Press("All");
        Assert.Equal("platform error warning plain", Rows);
        foreach (var (chip, left) in new[]
                 {
                     ("Platform", "error warning plain"), ("Warning", "error plain"), ("Error", "plain"), ("Info", ""), ("Error", "error"),
                 })
        {
            game.Tap(Chip(chip));
            Assert.Equal(left, Rows);
        }

        game.Press("All");
        TestedGame.Field("Find").Text = nameof(A_tester_leaves_out_what_they_do_not_want_to_read);
        View.ReQueryLogs();
        Assert.Equal("", Rows);
        game.Tap(Chip("Stack"));
        Assert.Equal("error warning", Rows);
    }

    static Toggle Chip(string name) =>
        TestedGame.Pad.Node.AllBelow<Toggle>().First(toggle => toggle.Node.AllBelow<Label>(withInactive: true).Any(label => label.Text == name));
    /// <summary>The last word of each line.</summary>
    static string Rows => string.Join(' ', TestedGame.Pad.Node.AllBelow<ConsoleLogDrawer>().OrderBy(row => row.Index).Select(row => row.GetTitleText().Split(' ', '|')[^1]));

    static ConsoleLogCheatView View => TestedGame.Pad.Node.Below<ConsoleLogCheatView>()!;
    static string PageInfo => View.Node.AllBelow<Label>().Select(label => label.Text).Single(text => text.Contains('~') || text == "검색결과 없음");
}
