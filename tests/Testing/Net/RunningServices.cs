using System.Collections.Concurrent;
using System.Net;
using Fennoway.Services;
using KestromModule.ConfigurationSystem;
using Microsoft.AspNetCore.Http;
using Xunit;

namespace Fennoway.Testing;

/// <summary>The real services behind the game, in a folder of their own. Their time goes on with the game's frames, whichever game plays on
/// them.</summary>
public sealed class RunningServices : IDisposable
{
    readonly TestFolder folder = new();
    readonly GameTime time = new();
    readonly ConcurrentQueue<WebCall> calls = new();
    readonly List<(string Path, Func<HttpContext, RequestDelegate, Task> Trick)> tricks = [];
    Home home;

    public RunningServices() => home = Start(new IPEndPoint(IPAddress.Loopback, 0));

    public string Url => home.Url;
    public string Folder => folder.Path;
    /// <summary>What went wrong in them. A test that expects something takes it out.</summary>
    public ConcurrentQueue<Exception> Failures { get; } = new();
    /// <summary>All that were made, in their order.</summary>
    public WebCall[] Calls => [.. calls];
    /// <summary>Setting it leaves the game's own clock alone.</summary>
    public DateTimeOffset Now { get => time.GetUtcNow(); set => time.Set(value); }

    /// <summary>From here on the game that runs now asks these services.</summary>
    public void Serve()
    {
        time.Follow();
        ServicesAddress.Root = Url;
    }

    /// <summary>The next call to this path gets that answer, and the services don't hear of it.</summary>
    public void Answer(string path, string text, int status = 200) => Next(path, (call, _) =>
    {
        call.Response.StatusCode = status;
        return call.Response.WriteAsync(text);
    });

    /// <summary>The next call to this path loses its line before it is answered. The services have heard it, or not.</summary>
    public void Drop(string path, bool isHeard = false) => Next(path, async (call, next) =>
    {
        if (isHeard)
        {
            call.Response.Body = Stream.Null;
            await next(call);
        }
        call.Abort();
    });

    /// <summary>The next call to this path waits until the task is over.</summary>
    public void Delay(string path, Task until) => Next(path, async (call, next) =>
    {
        await HeldCalls.Hold(until);
        await next(call);
    });

    /// <summary>Somebody else on the same services.</summary>
    public OtherPlayer AddPlayer() => new(this);

    /// <summary>They are gone, and whoever calls hears nobody.</summary>
    public void Stop() => home.Dispose();

    /// <summary>At the same address, with all that they knew.</summary>
    public void StartAgain() => home = Start(IPEndPoint.Parse(new Uri(home.Url).Authority));

    Home Start(IPEndPoint address)
    {
        var services = new Home(folder.Path, Failures.Enqueue, address, time) { Doorman = See };
        services.StartAsync().Forget();
        return services;
    }

    void Next(string path, Func<HttpContext, RequestDelegate, Task> trick)
    {
        lock (tricks) tricks.Add((path, trick));
    }

    async Task See(HttpContext call, RequestDelegate next)
    {
        var (path, body) = (call.Request.Path.ToString(), new MemoryStream());
        if (call.Request.ContentLength <= 1 << 20)
        {
            await call.Request.Body.CopyToAsync(body);
            body.Position = 0;
            call.Request.Body = body;
        }
        var headers = call.Request.Headers.ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase);
        calls.Enqueue(new WebCall(call.Request.Method, path, headers, body.ToArray()));
        await (Take(path) ?? ((_, go) => go(call)))(call, next);
    }

    Func<HttpContext, RequestDelegate, Task>? Take(string path)
    {
        lock (tricks)
        {
            var at = tricks.FindIndex(trick => trick.Path == path);
            if (at < 0) return null;
            var trick = tricks[at].Trick;
            tricks.RemoveAt(at);
            return trick;
        }
    }

    public void Dispose()
    {
        home.Dispose();
        folder.Dispose();
        Assert.Empty(Failures);
    }

    sealed class GameTime : TimeProvider
    {
        DateTimeOffset then = new(2026, 1, 5, 12, 0, 0, TimeSpan.Zero), last;
        double since = Clock.RealSeconds;

        public override DateTimeOffset GetUtcNow() => last = then.AddSeconds(Clock.RealSeconds - since);
        public void Set(DateTimeOffset now) => (then, since) = (now, Clock.RealSeconds);
        /// <summary>Another game's clock began anew.</summary>
        public void Follow() => Set(last > then ? last : then);
    }
}
