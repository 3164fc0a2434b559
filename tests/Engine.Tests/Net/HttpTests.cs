using System.Threading.Channels;

namespace Fennoway.Tests.Engine;

public sealed class HttpTests : IDisposable
{
    readonly TestHost host = new();
    readonly WebServer server = new();

    public void Dispose()
    {
        server.Dispose();
        host.Dispose();
    }

    HttpTransfer Get(string path) => host.Receive(Http.Send(new HttpCall("GET", server.Url + path)).Done);

    [Fact]
    public void An_error_keeps_its_body_and_a_redirect_stays_where_it_is()
    {
        server.Answer("/missing", "not here", 404);
        server.Answer("/moved", "", 302, ("Location", "/missing"));

        var missing = Get("/missing");
        var moved = Get("/moved");

        Assert.Equal((404, "not here", null), (missing.Status, System.Text.Encoding.UTF8.GetString(missing.Body), missing.Failure));
        Assert.Equal((302, "/missing"), (moved.Status, moved.Headers["location"]));
    }

    [Fact]
    public void What_is_sent_arrives()
    {
        server.Answer("/post", "");
        host.Receive(Http.Send(new HttpCall("POST", server.Url + "/post")
        {
            Body = [1, 2, 3],
            Headers = new Dictionary<string, string> { ["Content-Type"] = "application/json", ["Content-Encoding"] = "gzip", ["apiKey"] = "k" },
        }).Done);

        var call = Assert.Single(server.Calls);
        Assert.Equal([1, 2, 3], call.Body);
        Assert.Equal(("application/json", "gzip", "k"), (call.Headers["Content-Type"], call.Headers["Content-Encoding"], call.Headers["apiKey"]));
    }

    [Fact]
    public void A_line_break_in_a_value_makes_no_other_header()
    {
        var transfer = host.Receive(Http.Send(new HttpCall("GET", server.Url + "/") { Headers = new Dictionary<string, string> { ["name"] = "Ann\r\napiKey: stolen" } }).Done);
        Assert.NotNull(transfer.Failure);
        Assert.Empty(server.Calls);
    }

    [Fact]
    public void Progress_moves_with_every_piece_of_unknown_length()
    {
        var pieces = Channel.CreateUnbounded<string>();
        server.Answer("/slow", async reply =>
        {
            await foreach (var piece in pieces.Reader.ReadAllAsync()) await reply.Send(piece);
        });
        var transfer = Http.Send(new HttpCall("GET", server.Url + "/slow"));

        var last = 0f;
        for (var i = 0; i < 3; i++)
        {
            pieces.Writer.TryWrite("0123456789");
            host.Meanwhile(() => transfer.Progress > last);
            last = transfer.Progress;
            Assert.False(transfer.IsDone);
        }
        pieces.Writer.Complete();

        Assert.Equal(30, host.Receive(transfer.Done).Body.Length);
        Assert.Equal(1, transfer.Progress);
    }

    [Theory]
    [InlineData("http://127.0.0.1:1/")]
    [InlineData("")]
    [InlineData("file:///etc/hostname")]
    public void Where_nobody_answers_there_is_a_failure(string url)
    {
        var transfer = Http.Send(new HttpCall("GET", url));
        Assert.False(transfer.IsDone);

        host.Receive(transfer.Done);

        Assert.Equal(0, transfer.Status);
        Assert.NotNull(transfer.Failure);
    }

    [Fact]
    public void An_answer_that_would_fill_the_memory_is_given_up()
    {
        var megabyte = new string('x', 1 << 20);
        server.Answer("/endless", async reply =>
        {
            for (var sent = 0; sent < 100; sent++) await reply.Send(megabyte);
        });
        Assert.NotNull(Get("/endless").Failure);
    }

    [Fact]
    public void An_aborted_request_ends_as_a_failure()
    {
        var silence = new TaskCompletionSource();
        server.Answer("/silent", _ => silence.Task);
        var transfer = Http.Send(new HttpCall("GET", server.Url + "/silent"));
        host.Meanwhile(() => server.Calls.Length == 1);

        transfer.Abort();

        Assert.Equal("aborted", host.Receive(transfer.Done).Failure);
        silence.SetResult();
    }
}
