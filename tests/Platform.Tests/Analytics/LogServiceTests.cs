using System.Runtime.Versioning;
using KestromModule.ConfigurationSystem;
using KestromModule.TimeUtility;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.AnalyticsVanth;

namespace Fennoway.Tests.Platform;

/// <summary>The queue of events on its way to the maker's log service, from one start of the game to the next.</summary>
public sealed class LogServiceTests : IDisposable
{
    /// <summary>A long frame: nothing is missed in it, so that no request counts as silent, and the queue is looked into each time.</summary>
    const double Long = 1;

    readonly TestFolder folder = new();
    readonly WebServer server = new();

    public LogServiceTests()
    {
        server.Answer("/api/time.php", "20270301120000");
        server.Answer("/log", "");
    }

    public void Dispose()
    {
        server.Dispose();
        folder.Dispose();
    }

    string Queue => Path.Combine(folder.Path, "analyticsvanthsender.db");

    TestHost Start()
    {
        var app = new PlatformHost(folder.Path);
        Configuration.Set("TimeServiceUrl", server.Url + "/api/time.php");
        new PlatformContext().Initialize();
        AnalyticsHelper.AddSender(new AnalyticsVanthSender(server.Url + "/log"));
        return app;
    }

    static void Tell(int count)
    {
        for (var i = 0; i < count; i++) AnalyticsHelper.LogEvent("drive", i);
    }

    /// <summary>That a session has ended is sent twice.</summary>
    Dictionary<string, string>[] Received =>
    [
        .. server.Calls.Where(call => call.Path.StartsWith("/log?event=drive"))
            .Select(call => call.Path.Split('?')[1].Split('&').Select(pair => pair.Split('=')).ToDictionary(pair => pair[0], pair => pair[1])),
    ];

    [Fact]
    public void An_event_waits_for_the_services_clock_and_then_tells_its_own_time_by_it()
    {
        server.Answer("/api/time.php", "closed", 503);
        using var app = Start();
        AnalyticsHelper.SetUserProperty("ThessilId", "player-7");
        AnalyticsHelper.LogEvent("drive", ANALYTICS_TYPE.VANTH, new EventParameters().Add("score", "a b&c").Add("far", 0.5));
        app.Steps(3, Long);
        Assert.Empty(Received);

        var waited = (Clock.UtcNow - new DateTime(2026, 1, 5, 12, 0, 0)).TotalSeconds;
        server.Answer("/api/time.php", "20270301120000");
        app.Meanwhile(() => Received.Length > 0, Long);
        var log = Received.Single();
        Assert.Equal("event logdate a b vid v dv o d it iv thessil_id tpc tpa ltv iaa_revenue iaa_reward_revenue iaa_reward_imp af_id c af_siteid "
            + "media_source af_keywords agreed_ad_targeting agreed_tos log_guid platform score far", string.Join(' ', log.Keys));
        Assert.Equal(("drive", "player-7", "a%20b%26c", "0.5", "ANDROID"), (log["event"], log["thessil_id"], log["score"], log["far"], log["platform"]));
        var told = DateTime.ParseExact(Uri.UnescapeDataString(log["logdate"]), "yyyy-MM-dd HH:mm:ss 'GMT'", null);
        Assert.InRange(told, new DateTime(2027, 3, 1, 11, 59, 0).AddSeconds(-waited), new DateTime(2027, 3, 1, 12, 0, 0));
    }

    [Fact]
    public void What_happened_without_a_network_follows_when_there_is_one()
    {
        using var app = Start();
        Device.Info = Device.Info with { Reach = Reach.None };
        Tell(2);
        app.Steps(10, Long);
        Assert.Empty(Received);
        Device.Info = Device.Info with { Reach = Reach.Wifi };
        Tell(1);
        app.Meanwhile(() => Received.Length == 3, Long);
    }

    [Fact]
    public void The_end_of_a_session_does_not_wait_for_its_turn()
    {
        using var app = Start();
        app.Meanwhile(() => ServerTime.Instance.IsValidServerTime, Long);
        AnalyticsHelper.SetLogInterval(int.MaxValue);
        Tell(1);
        AnalyticsHelper.LogEvent(Constants.SESSION_EVENT);
        app.Meanwhile(() => server.Calls.Any(call => call.Path.StartsWith("/log?event=session")), Long);
        app.Steps(10, Long);
        Assert.Empty(Received);
    }

    [Fact]
    public void A_service_that_refuses_is_asked_six_times_for_each_event()
    {
        server.Answer("/log", "", 503);
        using var app = Start();
        Tell(2);
        app.Meanwhile(() => Received.Length == 12, Long);
        app.Steps(30, Long);
        Assert.All(Received.CountBy(log => log["v1"]), tries => Assert.Equal(6, tries.Value));
        Assert.Equal(2, Received.CountBy(log => log["log_guid"]).Count());
    }

    [Fact]
    public void A_silent_service_holds_ten_events_at_most_and_gets_them_all_however_late_it_speaks_again()
    {
        var silence = new TaskCompletionSource();
        server.Answer("/log", _ => silence.Task);
        using var app = Start();
        Tell(15);
        app.Meanwhile(() => Received.Length == 10, Long);
        app.Steps(20, Long);
        Assert.Equal(10, Received.Length);

        // Each time it takes three seconds to notice, and half a minute to try again.
        app.Meanwhile(() => Received.Length >= 100, 0.4);
        // All of them have their turn.
        Assert.All(Received.CountBy(log => log["log_guid"]), tries => Assert.InRange(tries.Value, 5, 8));
        server.Answer("/log", "");
        app.Steps(10, 0.4);
        app.Meanwhile(() => Received.CountBy(log => log["log_guid"]).Count() == 15, Long);
        silence.SetResult();
    }

    [Fact]
    public void What_was_not_sent_when_the_game_ended_is_sent_by_the_next_start()
    {
        var silence = new TaskCompletionSource();
        using (var app = Start())
        {
            Tell(10);
            app.Meanwhile(() => Received.Length == 10, Long);
            app.Steps(20, Long);
            server.Answer("/log", _ => silence.Task);
            Tell(20);
            app.Meanwhile(() => Received.Length == 20, Long);
            app.Host.Close();
        }
        var before = Received;
        server.Answer("/log", "");
        using (var app = Start())
        {
            Tell(1);
            // Those ten that nobody had answered, the ten behind them, and the new one.
            app.Meanwhile(() => Received.Length == before.Length + 21, Long);
            app.Steps(20, Long);
            var again = Received.Skip(before.Length).Select(log => log["log_guid"]).ToList();
            Assert.Equal(again.Distinct(), again);
            Assert.Empty(again.Intersect(before.Take(10).Select(log => log["log_guid"])));
            Assert.Equal(10, again.Intersect(before.Skip(10).Select(log => log["log_guid"])).Count());
        }
        silence.SetResult();
    }

    [Theory]
    [InlineData(2, 3)]
    [InlineData(4, 1)]
    public void After_three_days_nobody_wants_to_know(int days, int received)
    {
        server.Answer("/api/time.php", "closed", 503);
        using (var app = Start()) Tell(2);
        server.Answer("/api/time.php", "20270301120000");
        using (var app = Start())
        {
            Clock.SetDate(Clock.UtcNow.AddDays(days));
            Tell(1);
            app.Meanwhile(() => Received.Length == received, Long);
            app.Steps(20, Long);
            Assert.Equal(received, Received.Length);
        }
    }

    [Fact]
    [UnsupportedOSPlatform("windows")]
    public void What_waits_is_for_the_user_alone_and_goes_with_the_account()
    {
        server.Answer("/api/time.php", "closed", 503);
        using (Start()) Tell(2);
        Assert.Equal(Disk.UserOnly, File.GetUnixFileMode(Queue));
        server.Answer("/api/time.php", "20270301120000");
        using var app = Start();
        KestromPlatform.Thessil.ThessilHelper.CleanDevice();
        Tell(1);
        app.Meanwhile(() => Received.Length > 0, Long);
        app.Steps(20, Long);
        Assert.Single(Received);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_damaged_queue_begins_anew(int page)
    {
        const int PageSize = 4096;
        server.Answer("/api/time.php", "closed", 503);
        using (var before = Start())
        {
            Tell(50);
            before.Host.Close();
        }
        using (var queue = File.OpenWrite(Queue))
        {
            queue.Position = page * PageSize;
            queue.Write(Enumerable.Repeat((byte)'x', PageSize).ToArray());
        }
        server.Answer("/api/time.php", "20270301120000");
        using var app = Start();
        Tell(1);
        app.Meanwhile(() => Received.Length == 1, Long);
    }
}
