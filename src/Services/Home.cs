using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Fennoway.Services;

/// <summary>All services in one process, whoever starts them: the game, a command line, a test.
/// Their address is there at once; whoever calls before they have started waits in line.</summary>
public sealed class Home : IDisposable
{
    /// <summary>Of all tables. Whoever changes one counts on, and brings older files along.</summary>
    const int Version = 1;

    readonly Socket door;
    readonly string folder;
    readonly Action<Exception> failed;
    readonly TimeProvider time;
    readonly bool isReachedFromElsewhere;
    // Not by its own type: with it the whole framework is loaded here, 35 ms before the game's first page.
    IAsyncDisposable? app;
    Store? store;
    Task<bool> starting = Task.FromResult(false);

    /// <param name="failed">Hears of every failure, on any thread; nobody else does.</param>
    /// <param name="address">Without one a free port on this machine.</param>
    public Home(string folder, Action<Exception> failed, IPEndPoint? address = null, TimeProvider? time = null)
    {
        (this.folder, this.failed, this.time) = (folder, failed, time ?? TimeProvider.System);
        address ??= new IPEndPoint(IPAddress.Loopback, 0);
        isReachedFromElsewhere = !IPAddress.IsLoopback(address.Address);
        door = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        door.Bind(address);
        door.Listen();
        Url = $"http://{door.LocalEndPoint}";
    }

    /// <summary>Without a slash at its end.</summary>
    public string Url { get; }

    /// <summary>Sees each call before the services do, and hands it on or not. For tests.</summary>
    public Func<HttpContext, RequestDelegate, Task>? Doorman { get; init; }

    /// <summary>Away from the caller's thread. False when it fails; then the door closes, so that nobody waits for nothing.</summary>
    public Task<bool> StartAsync() => starting = Task.Run(async () =>
    {
        try
        {
            store = Store.Open(folder, failed);
            var built = Build();
            app = built;
            await store.Turn(() => Open(built, store));
            await built.StartAsync();
            return true;
        }
        catch (Exception e)
        {
            door.Dispose();
            failed(e);
            return false;
        }
    });

    WebApplication Build()
    {
        // The usual builders write to the terminal and read what lies in the current folder.
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore()
            .UseSockets(sockets => sockets.CreateBoundListenSocket = _ => door)
            .ConfigureKestrel(kestrel => kestrel.Listen(door.LocalEndPoint!));
        builder.Services.AddRoutingCore().AddSingleton<IHostLifetime, GuestLifetime>();
        var app = builder.Build();
        app.Use(TellFailures);
        app.Use(RefusePages);
        if (Doorman != null) app.Use(Doorman);
        app.UseWebSockets();
        // The game looks with HEAD whether somebody is there, which a route for GET refuses.
        app.MapMethods("/api/time.php", ["GET", "HEAD"],
            (HttpContext call) => call.Response.WriteAsync(time.GetUtcNow().ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture)));
        return app;
    }

    void Open(WebApplication app, Store store)
    {
        store.Claim(Version);
        foreach (var tables in new[]
        {
            Accounts.Tables, CloudSave.Tables, KeyValues.Tables, Leaderboards.Tables, Roster.Tables, RaceBook.Tables, ChatBook.Tables,
        }) store.Do(tables);
        var wire = new Wire(app, store, time);
        var company = new Company();
        var roster = new Roster(wire, store, company);
        var leaderboards = new Leaderboards(wire, store, roster, company);
        roster.OpenClubs();
        new Accounts(wire, store, roster).Map();
        new CloudSave(wire, store).Map();
        new KeyValues(wire, store).Map();
        leaderboards.Map();
        new Races(wire, new RaceBook(wire, store), leaderboards).Map();
        new Teams(wire, store, roster).Map();
        new Chat(wire, store, roster, new ChatBook(wire, store)).Map(app);
    }

    async Task TellFailures(HttpContext call, RequestDelegate next)
    {
        try
        {
            await next(call);
        }
        catch (Exception e) when (!call.RequestAborted.IsCancellationRequested)
        {
            failed(e);
            throw;
        }
    }

    /// <summary>Any page in a browser can send calls to this machine. It says where it comes from, or has given the machine a name of its
    /// own.</summary>
    Task RefusePages(HttpContext call, RequestDelegate next)
    {
        if (call.Request.Headers.Origin.Count == 0 && IsOurs(call.Request.Host.Host)) return next(call);
        call.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }

    bool IsOurs(string host) => isReachedFromElsewhere || host == "localhost"
        || (IPAddress.TryParse(host, out var address) && IPAddress.IsLoopback(address));

    /// <summary>At once: to stop it first would wait half a minute for every open chat. What has begun to start does so first.</summary>
    public void Dispose()
    {
        starting.GetAwaiter().GetResult();
        if (app != null) Task.Run(async () => await app.DisposeAsync()).GetAwaiter().GetResult();
        store?.Dispose();
        door.Dispose();
    }

    /// <summary>The process belongs to somebody else. The usual lifetime would take Ctrl+C and SIGTERM for itself.</summary>
    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancel) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancel) => Task.CompletedTask;
    }
}
