using System.Text;
using KestromModule.Network;
using KestromPlatform.KelvarConfig;
using KestromPlatform.Thessil;
using LogLevel = KestromPlatform.Diagnostics.LogLevel;

namespace Fennoway.Tests.Platform;

public sealed class ServiceLineTests : IDisposable
{
    sealed record Reply(string? result, string? reason);

    readonly TestHost app = new();
    readonly WebServer server = new();
    readonly ServiceLine line = new("Service", timeOutSec: 5);
    int expired;

    public ServiceLineTests() => ThessilHelper.OnSessionExpired += () => expired++;

    public void Dispose()
    {
        server.Dispose();
        app.Dispose();
    }

    [Fact]
    public void Each_question_takes_along_the_key_that_was_given_last_and_the_log_hears_neither_question_nor_answer()
    {
        Debugger.SetCurrentLogLevel(LogLevel.Verbose);
        server.Answer("/Login", """{ "result": "success", "session": "hidden", "unknown": 1 }""");
        var first = line.AskAsync<Reply>(server.Url + "/Login", """{"password":"hidden"}""", "hidden 1");
        var second = line.AskAsync<Reply>(server.Url + "/Login", body: null, "hidden 2");
        var third = line.AskAsync<Reply>(server.Url + "/Login");

        Assert.Equal(("success", null), (app.Receive(first)?.result, app.Receive(second)?.reason));
        app.Receive(third);

        Assert.Equal(["POST hidden 1 {\"password\":\"hidden\"}", "POST hidden 2 ", "POST hidden 2 "],
            server.Calls.Select(call => $"{call.Method} {call.Headers["apiKey"]} {Encoding.UTF8.GetString(call.Body)}").Order());
        Assert.All(server.Calls, call => Assert.Equal("application/json", call.Headers["Content-Type"]));
        Assert.Contains(app.Lines, written => written.Text.Contains("/Login"));
        Assert.DoesNotContain(app.Lines, written => written.Text.Contains("hidden"));
        Assert.Empty(app.Failures);
    }

    [Fact]
    public void A_packed_question_leaves_packed()
    {
        server.Answer("/UpdateData", "{}");
        var packed = new ServiceLine("Service", 5) { Headers = { ["Content-Encoding"] = "gzip" } };

        Assert.NotNull(app.Receive(packed.AskAsync<Reply>(server.Url + "/UpdateData", "maps[a]=1", "key")));
        Assert.Equal("maps[a]=1", GZipCompressor.Decompress(server.Calls.Single().Body));
    }

    /// <summary>Only a service that refuses the session ends it: a line that is down doesn't log the player out.</summary>
    [Theory]
    [InlineData(200, """{ "message": "Invalid authentication credentials" }""", 1)]
    [InlineData(401, "Invalid authentication credentials", 1)]
    [InlineData(200, """{ "result": "failure", "reason": "Invalid authentication credentials" }""", 1)]
    [InlineData(401, """{ "result": "failure" }""", 0)]
    [InlineData(500, """{ "result": "success" }""", 0)]
    [InlineData(200, " ", 0)]
    [InlineData(200, "<html>", 0)]
    public void Without_a_good_answer_there_is_none(int status, string answer, int timesExpired)
    {
        server.Answer("/Read", answer, status);
        Assert.Null(app.Receive(line.AskAsync<Reply>(server.Url + "/Read")));
        Assert.Null(app.Receive(line.AskAsync<Reply>(server.Url + "/Read")));
        Assert.Equal((timesExpired, 2), (expired, server.Calls.Length));
    }

    [Theory]
    [InlineData("success")]
    [InlineData("In a group")]
    public void What_a_good_answer_quotes_ends_no_session(string result)
    {
        server.Answer("/teams/list", $$"""{ "teams": [{ "description": "Invalid authentication credentials" }], "result": "{{result}}" }""");
        Assert.Equal(result, app.Receive(line.AskAsync<Reply>(server.Url + "/teams/list"))?.result);
        Assert.Equal(0, expired);
    }

    [Theory]
    [InlineData("http://127.0.0.1:1/Read")]
    [InlineData("/Read")]
    [InlineData("")]
    public void Nobody_at_the_other_end_is_no_answer_either(string url)
    {
        Assert.Null(app.Receive(line.AskAsync<Reply>(url)));
        Assert.Equal(0, expired);
    }
}
