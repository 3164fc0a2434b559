using KestromPlatform.AnalyticsAppsflyer;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.AnalyticsFirebase;
using KestromPlatform.Core;

namespace Fennoway.Tests.Platform;

/// <summary>What the kits of other companies hear.</summary>
public sealed class OutsideCollectorTests : IDisposable
{
    readonly PlatformHost app = new();

    public void Dispose() => app.Dispose();

    void Start(string locale = "en-US")
    {
        Device.Info = Device.Info with { Locale = locale };
        FirebaseInitializer.BindEvents();
        Module.AddModuleContext(new AppsFlyerManager());
        AnalyticsHelper.AddSender(new AnalyticsAppsflyerSender());
        AnalyticsHelper.AddSender(new AnalyticsFirebaseSender());
        app.Await(Pexmora.Platform.InitAsync());
        app.Steps(10);
    }

    static string[] Names(IEnumerable<OutsideEvent> events) => [.. events.Select(told => told.Name)];

    [Fact]
    public void The_cloud_kit_gets_whole_numbers_as_texts_and_no_text_beyond_a_hundred_letters()
    {
        AnalyticsHelper.AddSender(new AnalyticsFirebaseSender());
        FirebaseInitializer.BindEvents();
        var (fits, isLong) = (new string('a', 100), new string('b', 101));
        AnalyticsHelper.LogEvent("early", ANALYTICS_TYPE.FIREBASE, new EventParameters().Add("half", 7.5).Add("fits", fits).Add("long", isLong).SetValues([7]));
        Assert.Empty(CloudKit.Events);
        app.Await(Pexmora.Platform.InitAsync());
        app.Steps(10);
        Assert.Equal($$"""early {"half":7.5,"fits":"{{fits}}","long":"{{isLong[..97]}}___","v1":"7"}""", CloudKit.Events.Single().ToString());
        Assert.Contains("(early,_long,_bbbbbbbbbb)", Assert.Single(app.Failures));
    }

    [Fact]
    public void The_attribution_kit_starts_once_the_player_agrees_and_stops_when_they_do_not()
    {
        Start("de-DE");
        Assert.False(Attribution.IsRunning);
        Pexmora.Platform.IsTOSAgreed = true;
        AnalyticsHelper.LogEvent("first", ANALYTICS_TYPE.ALL);
        Assert.Empty(Attribution.Events);

        // The next start asks again.
        new AppsFlyerManager().Initialize();
        app.Steps(2);
        AnalyticsHelper.LogEvent("second", ANALYTICS_TYPE.ALL);
        Assert.Equal(["first", "second"], Names(Attribution.Events));
        // With what is known of the player.
        Assert.Equal(Attribution.DeviceId, Attribution.Events.Last().Values["af_id"]);
        Pexmora.Platform.IsTargetingAdsAgreed = false;
        AnalyticsHelper.LogEvent("third", ANALYTICS_TYPE.ALL);
        Assert.Equal((false, 2), (Attribution.IsRunning, Attribution.Events.Count));
    }

    [Theory]
    [InlineData(5, "", "")]
    [InlineData(7, "af_d7", "d7")]
    public void Some_days_after_the_installation_it_is_told_that_the_player_is_still_there(int days, string attribution, string cloud)
    {
        Profile.InstallTime = Clock.Now.AddDays(-days).AddMinutes(-1);
        Start();
        Assert.Equal((attribution, cloud), (string.Concat(Names(Attribution.Events)), string.Concat(Names(CloudKit.Events))));
    }

    [Fact]
    public void What_has_brought_the_player_is_kept()
    {
        Start();
        Attribution.Bring(new Dictionary<string, string?> { ["campaign"] = "spring", ["media_source"] = null, ["other"] = "x" });
        Assert.Equal(("spring", "", ""), (Profile.Campaign, Profile.MediaSource, Profile.AFSiteID));
    }

    [Theory]
    [InlineData("id", PlatformContext.StoreType.AppleStore)]
    [InlineData("com.a.b", PlatformContext.StoreType.GoogleStore)]
    public void The_store_decides_by_which_id_the_game_is_known(string id, PlatformContext.StoreType store) =>
        Assert.Equal(id, AppsFlyerManager.GetAppId(new ConfigurationTable { storeType = store, storekey = "id", bundle = "com.a.b" }));

    [Theory]
    [InlineData("123", "/impression/id123?&advertising_id=")]
    [InlineData("com.other", "/impression/com.other?&idfa=")]
    public void Advertisements_for_the_makers_other_games_are_reported(string appId, string begin)
    {
        const string values = "&af_siteid=fennoway&af_ad=big&af_cost_value=1&c=two+words&pid=pexmora&af_cost_model=CPI&af_cost_currency=USD";
        using var server = new WebServer();
        KestromModule.ConfigurationSystem.Configuration.Set("AppsFlyerImpressionUrl", server.Url + "/impression/");
        var ad = new Dictionary<string, string> { ["appid"] = appId, ["af_siteid"] = "fennoway", ["af_cost_value"] = "1" };
        AppsFlyerCustomSender.SendCPImpressionEvent(ad);
        ad = new Dictionary<string, string>
        {
            ["appid"] = appId, ["af_siteid"] = "fennoway", ["af_ad"] = "big", ["af_cost_value"] = "1", ["c"] = "two words",
        };
        AppsFlyerCustomSender.SendCPImpressionEvent(ad);
        AppsFlyerCustomSender.SendCPClickEvent(ad); // there is no address for it
        app.Meanwhile(() => server.Calls.Length > 0);
        Assert.Equal(begin + System.Net.WebUtility.UrlEncode(Profile.VID) + values, server.Calls.Single().Path);
    }

    [Fact]
    public void They_are_not_reported_before_a_player_has_agreed_who_must()
    {
        using var server = new WebServer();
        KestromModule.ConfigurationSystem.Configuration.Set("AppsFlyerClickUrl", server.Url + "/click/");
        Device.Info = Device.Info with { Locale = "de-DE" };
        Click("before");
        Pexmora.Platform.IsTOSAgreed = true;
        Click("after");
        app.Meanwhile(() => server.Calls.Length > 0);
        Assert.Contains("&c=after&", server.Calls.Single().Path);

        static void Click(string campaign) => AppsFlyerCustomSender.SendCPClickEvent(new Dictionary<string, string>
        {
            ["appid"] = "1", ["af_siteid"] = "fennoway", ["af_ad"] = "big", ["af_cost_value"] = "1", ["c"] = campaign,
        });
    }

    [Fact]
    public void Where_the_end_is_no_time_to_send_the_next_start_does()
    {
        using var folder = new TestFolder();
        using (var first = new PlatformHost(folder.Path))
        {
            Device.Info = Device.Info with { Kind = DeviceKind.Ios };
            var collector = EventCollector.Listen();
            BackupHandler.BindEvents();
            App.Quitting += () => AnalyticsHelper.LogEvent("late", ANALYTICS_TYPE.VANTH, new EventParameters().Add("n", 0.5).SetValues(["a", 2]));
            first.Host.Close();
            Assert.Empty(collector.Take());
        }
        using (new PlatformHost(folder.Path))
        {
            var collector = EventCollector.Listen();
            BackupHandler.AfterSceneLoad();
            BackupHandler.AfterSceneLoad();
            Assert.Equal(["""late {"n":0.5,"v1":"a","v2":"2"}"""], collector.Events);
        }
    }
}
