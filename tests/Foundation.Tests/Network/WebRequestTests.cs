using System.Threading.Channels;
using KestromModule.Network;

namespace Fennoway.Tests.Foundation;

public sealed class WebRequestTests : IDisposable
{
    readonly TestHost host = new();
    readonly WebServer server = new();
    readonly TaskCompletionSource silence = new();

    public WebRequestTests() => server.Answer("/silent", _ => silence.Task);

    public void Dispose()
    {
        silence.TrySetResult();
        server.Dispose();
        host.Dispose();
    }

    [Fact]
    public void An_answer_comes_with_its_text_whatever_its_status()
    {
        server.Answer("/good", "안녕");
        server.Answer("/bad", "no such level", 404);

        var good = host.Receive(WebRequestHelper.Get(server.Url + "/good", 5));
        var bad = host.Receive(WebRequestHelper.Get(server.Url + "/bad", 5));
        var nowhere = host.Receive(WebRequestHelper.Get("http://127.0.0.1:1/", 5));

        Assert.Equal((new WebRequestError(false, false, null), "안녕"), good);
        Assert.Equal((false, true, "no such level"), (bad.error.isNetworkError, bad.error.isHttpError, bad.resp));
        Assert.Equal((true, false), (nowhere.error.isNetworkError, nowhere.error.isHttpError));
    }

    [Fact]
    public void A_question_follows_a_redirect_and_what_carries_a_key_does_not()
    {
        server.Answer("/old", "", 307, ("Location", "/new"));
        server.Answer("/new", "here");

        Assert.Equal("here", host.Receive(WebRequestHelper.Get(server.Url + "/old", 5)).resp);
        var post = host.Receive(WebRequestHelper.Post(server.Url + "/old", "{}", 5, new Dictionary<string, string> { ["apiKey"] = "secret" }));

        Assert.True(post.error.isHttpError);
        Assert.Equal(["GET /old", "GET /new", "POST /old"], server.Calls.Select(call => $"{call.Method} {call.Path}"));
    }

    [Fact]
    public void Silence_runs_out_the_time_and_slowness_does_not()
    {
        var pieces = Channel.CreateUnbounded<string>();
        server.Answer("/slow", async reply =>
        {
            await foreach (var piece in pieces.Reader.ReadAllAsync()) await reply.Send(piece);
        });
        var told = new List<float>();
        (WebRequestError, string?) slow = default;
        WebRequestHelper.Get(server.Url + "/slow", 1, (error, resp) => slow = (error, resp), told.Add);
        var silent = WebRequestHelper.Get(server.Url + "/silent", 1);

        for (var i = 1; i <= 4; i++)
        {
            pieces.Writer.TryWrite("ab");
            host.Meanwhile(() => told.Count == i);
            host.Step(5); // the game was away, which is no silence
            Assert.Equal(i > 2, silent.IsCompleted);
            host.Step(0.4);
            host.Step(0.4);
        }
        pieces.Writer.Complete();
        host.Meanwhile(() => slow.Item2 != null);

        Assert.Equal((new WebRequestError(false, false, null), "abababab"), slow);
        Assert.Equal((new WebRequestError(true, false, "timeout"), null), host.Receive(silent));
    }

    [Fact]
    public void Who_watches_the_progress_and_fails_does_not_swallow_the_answer()
    {
        var end = new TaskCompletionSource();
        server.Answer("/", async reply =>
        {
            await reply.Send("he");
            await end.Task;
            await reply.Send("re");
        });
        string? told = null;
        WebRequestHelper.Get(server.Url + "/", 60, (_, answer) => told = answer, _ =>
        {
            end.TrySetResult();
            throw new InvalidOperationException("no luck");
        });
        host.Meanwhile(() => told != null);
        Assert.Equal("here", told);
    }

    [Fact]
    public void A_stopped_request_tells_who_waits_for_it()
    {
        WebRequestError? told = null;
        Assert.Equal(2, WebRequestHelper.Get(server.Url + "/silent", 60, (error, _) => told = error));
        var awaited = WebRequestHelper.Get(server.Url + "/silent", 60);
        host.Step();

        WebRequestHelper.StopRequest(2);
        host.Step();
        Assert.Equal(new WebRequestError(true, false, "canceled"), told);
        Assert.False(awaited.IsCompleted);

        WebRequestHelper.CancelAllRequest();
        host.Step();
        Assert.Equal("Canceled", awaited.Exception?.InnerException?.Message);
    }

    [Fact]
    public void A_packed_body_says_what_its_caller_says()
    {
        server.Answer("/post", "thanks");
        var headers = new Dictionary<string, string> { ["Content-Type"] = "application/json", ["Content-Encoding"] = "gzip" };
        host.Receive(WebRequestHelper.PostForGzip(server.Url + "/post", "별 100개", 5, headers));
        host.Receive(WebRequestHelper.Post(server.Url + "/post", "", 5, headers: null));

        Assert.Equal("별 100개", GZipCompressor.Decompress(server.Calls[0].Body));
        Assert.Equal("gzip", server.Calls[0].Headers["Content-Encoding"]);
        Assert.Equal((0, "text/plain"), (server.Calls[1].Body.Length, server.Calls[1].Headers["Content-Type"]));
    }
}
