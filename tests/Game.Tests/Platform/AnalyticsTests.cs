using KestromPlatform.AnalyticsBase;

namespace Fennoway.Tests.Game;

public class AnalyticsTests
{
    sealed class Collector(ANALYTICS_TYPE type) : IAnalyticsSender
    {
        public readonly List<string> Events = [];
        public readonly Dictionary<string, string> Properties = [];
        public bool IsBroken;

        public ANALYTICS_TYPE AnalyticsType => type;
        public string GetUserProperty(string key) => Properties[key];
        public void SetUserProperty(string key, string value) => Properties[key] = value;
        public EventParameters MakeParamsFromValues(object?[] values) => EventParameters.CreateDictFromValues(values);

        public void SendLog(string eventName, EventParameters parameters)
        {
            if (IsBroken) throw new InvalidOperationException("no line");
            Events.Add($"{eventName} {parameters.ToJson()}");
        }
    }

    static readonly ANALYTICS_TYPE[] Collectors = [ANALYTICS_TYPE.VANTH, ANALYTICS_TYPE.FIREBASE, ANALYTICS_TYPE.APPSFLYER];

    static Collector[] Listen()
    {
        Collector[] all = [.. Collectors.Select(type => new Collector(type))];
        Assert.All(all, collector => Assert.True(AnalyticsHelper.AddSender(collector)));
        return all;
    }

    [Theory]
    [InlineData(4, "010")]
    [InlineData(7, "110")]
    [InlineData(13, "111")]
    [InlineData(0, "000")]
    public void An_event_reaches_those_it_is_meant_for(int mask, string reached)
    {
        using var app = new TestApp();
        var collectors = Listen();
        Assert.True(AnalyticsHelper.LogEvent("level", (ANALYTICS_TYPE)mask, "a\"b", 2, 0.5f, null));
        Assert.Equal(reached, string.Concat(collectors.Select(c => c.Events.Count)));
        Assert.All(collectors.SelectMany(c => c.Events), text => Assert.Equal("""level {"v1":"a\"b","v2":"2","v3":"0.5","v4":""}""", text));
        Assert.False(AnalyticsHelper.AddSender(new Collector(ANALYTICS_TYPE.VANTH)));
    }

    [Fact]
    public void Names_are_made_plain_and_a_broken_collector_keeps_nothing_from_the_others()
    {
        using var app = new TestApp();
        var collectors = Listen();
        collectors[0].IsBroken = true;
        Assert.True(AnalyticsHelper.LogEvent("big-win!", ANALYTICS_TYPE.ALL, new EventParameters().Add("a b", 1).Add("c", "d")));
        Assert.Equal("""big_win_ {"c":"d","a_b":1}""", Assert.Single(collectors[1].Events));
        Assert.Equal(2, app.Failures.Count());
    }

    [Fact]
    public void Where_consent_is_needed_nothing_is_told_before_it_is_given()
    {
        using var app = new TestHost();
        Device.Info = Device.Info with { Locale = "de-DE" };
        app.Host.StartGame();
        var vanth = Listen()[0];
        app.Await(Platform.InitAsync());
        Assert.False(AnalyticsHelper.LogEvent("level"));
        Assert.Equal((0, 0), (vanth.Events.Count, vanth.Properties.Count));

        Platform.IsTOSAgreed = true;
        Assert.True(AnalyticsHelper.LogEvent("level"));
        Assert.Equal(["""TOS_Agreed {"v1":"1"}""", "level {}"], vanth.Events);
        Assert.Equal("True", vanth.Properties["agreed_tos"]);
    }

    [Fact]
    public void Stages_open_and_close_in_turn_and_the_first_five_tell_how_far_players_come()
    {
        using var app = new TestApp();
        var vanth = Listen()[0];
        Assert.False(AnalyticsHelper.EndStageEvent(true, 0, 0, 5));
        foreach (var level in new[] { 5, 6 })
        {
            Assert.True(AnalyticsHelper.StartStageEvent("s", level));
            Assert.False(AnalyticsHelper.StartStageEvent("s", level));
            Assert.True(AnalyticsHelper.EndStageEvent(true, 0, 0, level));
        }
        Assert.Equal(["""enter_level5 {"v1":"1"}""", """cleared_level5 {"v1":"1"}"""], vanth.Events);
    }

    [Fact]
    public void The_key_to_an_account_stays_here()
    {
        using var app = new TestApp();
        var firebase = Listen()[1];
        AnalyticsHelper.LogAccountDeleteSucceed("open sesame");
        AnalyticsHelper.LogAccountDeleteSucceed("");
        AnalyticsHelper.LogAccountDeleteFailed(new string('x', 130));
        Assert.Equal(
        [
            """account_deletion {"v1":"success","v2":"41ef4bb0b23661e66301aac36066912dac037827b4ae63a7b1165a5aa93ed4eb","v3":"","v4":""}""",
            """account_deletion {"v1":"success","v2":"","v3":"","v4":""}""",
            $$"""account_deletion {"v1":"fail","v2":"{{new string('x', 64)}}","v3":"{{new string('x', 64)}}","v4":"xx"}""",
        ], firebase.Events);
        Assert.DoesNotContain(app.Lines, line => line.Text.Contains("sesame"));
    }

    [Fact]
    public void A_session_ends_once_and_is_counted()
    {
        using var app = new PlayingApp();
        var vanth = Listen()[0];
        app.Step(30);
        app.Host.Close();
        Assert.StartsWith("""session {"v1":"30","v2":"30",""", Assert.Single(vanth.Events, text => text.StartsWith("session")));
        Assert.Equal((30, 1, 1), (SettingsStore.GetFloat("AccumSessionTime"), Profile.AccumSessionCount, Profile.DailySessionCount));
    }

    [Fact]
    public void What_another_thread_tells_goes_out_when_the_player_comes_back()
    {
        using var app = new TestApp();
        var vanth = Listen()[0];
        var other = new Thread(() => AnalyticsHelper.LogEvent("far", 1));
        other.Start();
        other.Join();
        Assert.Empty(vanth.Events);
        app.Host.Pause(true);
        app.Host.Pause(false);
        Assert.Equal("""far {"v1":"1"}""", vanth.Events[^1]);
    }

    [Fact]
    public void Telling_of_a_step_never_saves_what_the_game_has_done_only_half()
    {
        using var folder = new TestFolder();
        using var app = new PlayingApp(folder.Path, logService: "http://127.0.0.1:1/log");
        SettingsStore.Save();
        SettingsStore.SetInt("IsPaidOut", 1);
        Owned.Gain("coin", 500);
        using var killed = folder.Snapshot();
        Assert.DoesNotContain("IsPaidOut", File.ReadAllText(Path.Combine(killed.Path, "settings")));
        Assert.True(SettingsStore.GetInt("AEO_GETC_Value") > 500);
    }

    [Theory]
    [InlineData("https://a.b/c", "https://a.b/c?e=win&v1=1&v2=")]
    [InlineData("https://a.b/c?v1=9&x=y", "https://a.b/c?v1=1&x=y&e=win&v2=")]
    [InlineData("https://a.b/c?broken", "https://a.b/c?e=win&v1=1&v2=")]
    public void An_event_can_ride_on_an_address(string address, string then) =>
        Assert.Equal(then, AnalyticsUtils.AddEventQueries2Uri(address, "win", [1, null]));
}
