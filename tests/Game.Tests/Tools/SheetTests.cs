using System.Net;
using System.Text;
using KestromModule.CheatPad;
using KestromModule.ConfigurationSystem;
using KestromModule.GoogleSpreadSheet;
using KestromModule.Ombrel;

namespace Fennoway.Tests.Game;

public sealed class SheetTests : IDisposable
{
    readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void What_a_tester_plays_by_hand_is_written_down()
    {
        using var game = TestedGame.Start(folder);
        game.OpenTab("PlayRecord");
        TestedGame.Field("Sheet").Text = "";
        game.Press("RECORD");
        game.Key("Escape");
        PageManager.Change("PlayPage", new Pages.PlayPageParam { levelIndex = 16 });
        game.Expect("PlayPage");
        game.OpenTab("Cheat");
        game.Press("FailLevel");
        game.Steps(3);
        var sheet = Directory.GetFiles($"{folder.Path}/sheets").Single();
        Assert.StartsWith("Fennoway_2026-", Path.GetFileName(sheet));
        Assert.Contains(",17,1,MOVE,", File.ReadAllLines(sheet).Skip(1).Single());
        Assert.Empty(game.Failures);
    }

    [Fact]
    public void The_sheet_service_is_told_each_row_and_gives_up_once_where_it_does_not_answer()
    {
        using var app = new TestApp();
        using var server = new WebServer();
        Configuration.Set("SheetServiceUrl", server.Url);
        Configuration.Set("SheetDeploymentId", "abc");
        server.Answer("/macros/s/abc/exec", """{"result":"success","value":"no number"}""");
        var logger = new SolverResultLogger("id");
        var creation = logger.Create("ours", null);
        var waiting = logger.SetRow(2, 1, SolverTests.Won(12));
        app.Meanwhile(() => creation.IsCompleted && waiting.IsCompleted);
        Assert.Equal(["order=hasSheet&sheetId=id&sheetName=ours"], server.Calls.Select(Form));
        Assert.Single(app.Failures);

        server.Answer("/macros/s/abc/exec", async reply =>
            await reply.Send(Form(server.Calls[^1]).Contains("getLastRow") ? """{"value":"41"}""" : """{"value":"true"}"""));
        PlayRecordManager.Instance.SetPlayRecordHandler(new Recorder());
        PlayRecordManager.Instance.StartRecord("ours");
        // Reported close together, while the sheet is not ready yet.
        var rows = Task.WhenAll(Enumerable.Range(1, 2).Select(level => PlayRecordManager.Instance.SendLog(SolverTests.Won(level))));
        app.Meanwhile(() => rows.IsCompleted);
        Assert.Equal(
        [
            """order=setRow&sheetId=mine&sheetName=ours&row=42&col=1&value=["1","WIN","2","30","18"]""",
            """order=setRow&sheetId=mine&sheetName=ours&row=43&col=1&value=["2","WIN","2","30","18"]""",
        ], server.Calls[^2..].Select(Form).Order());
    }

    static string Form(WebCall call) => WebUtility.UrlDecode(Encoding.UTF8.GetString(call.Body));

    sealed class Recorder : IPlayRecordHandler
    {
        public string GetGoogleSheetId() => "mine";
    }

    [Fact]
    public void What_a_sheet_holds_is_read_through_the_service()
    {
        using var app = new TestApp();
        using var server = new WebServer();
        Configuration.Set("SheetServiceUrl", server.Url);
        var sheets = new GoogleSheetManager("id");
        T Ask<T>(Func<Task<T>> question, string answer)
        {
            server.Answer("/macros/s//exec", answer);
            return app.Receive(question());
        }

        Assert.Equal([["a", "b"]], Ask(() => sheets.GetRange("ours", 1, 2, 2, 1), """{"value":"[[\"a\",\"b\"]]"}""")!);
        Assert.Equal(8, Ask(() => sheets.GetFirstEmptyRow("ours"), """{"value":"7"}"""));
        Assert.Null(Ask(() => sheets.GetRow("ours", 1, 1, 3), """{"value":""}"""));
        Assert.Empty(app.Failures);
        Assert.Null(Ask(sheets.GetSheetNames, "<html>"));
        Assert.Contains("respond text=<html>", app.Failures.Single());
        Assert.Equal(
        [
            "order=getRange&sheetId=id&sheetName=ours&row=1&col=2&width=2&height=1", "order=getLastRow&sheetId=id&sheetName=ours",
            "order=getRow&sheetId=id&sheetName=ours&row=1&col=1&width=3", "order=getSheetNames&sheetId=id",
        ], server.Calls.Select(Form));
    }

    [Fact]
    public void A_puzzle_result_in_a_row()
    {
        using var app = new TestApp();
        var cells = new Match3SolverResult
        {
            CustomEndResult = 2, LeftMissions = [("red", 3), ("blue", 0)], MoveCoordinates = [(1, 2), (3, 4)],
        }.GetValue();
        Assert.Equal(new Match3SolverHeader().GetValue().Length, cells.Length);
        Assert.Equal(("1", "TIME_BOMB", "red:3,blue:0", "", "1:2,3:4"), (cells[3], cells[4], cells[8], cells[9], cells[10]));
    }
}
