using System.Globalization;
using KestromModule.Core;
using KestromPlatform.AnalyticsAppsflyer;
using KestromPlatform.AnalyticsBase;
using Pexmora.Promotion;

namespace Fennoway.Tests.Game;

public sealed class AdTests
{
    static bool MayShow(string zone = "ClearPopup", bool isEnter = false) => AdApp.Ads.IsPossibleToShowInterstitial(zone, isEnter);

    [Fact]
    public void Between_levels_an_ad_comes_only_where_the_zones_name_it_and_never_too_soon()
    {
        using var app = new AdApp();
        Assert.Equal((true, false, false), (MayShow(), MayShow("FailPopup"), MayShow(isEnter: true)));
        app.ShowInterstitial();
        Assert.True(ScreenLock.IsLock);
        app.EndFilm();
        Assert.False(ScreenLock.IsLock);

        AdApp.Ads.LastDisplayTime = Clock.RealSeconds;
        app.Step(600);
        Assert.False(MayShow());
        app.Step(0.1);
        Assert.True(MayShow());
    }

    [Theory]
    [InlineData(DeviceKind.Android)]
    [InlineData(DeviceKind.Ios)]
    [InlineData(DeviceKind.Desktop)]
    public void Every_device_has_ads_and_nothing_to_complain_of_when_the_player_comes_back(DeviceKind kind)
    {
        using var game = new TestHost();
        Device.Info = Device.Info with { Kind = kind };
        game.Host.StartGame(firstScene: null);
        game.Await(Platform.InitAsync());
        game.Host.Pause(true);
        game.Host.Pause(false);
        game.Steps(3);
        Assert.True(AdApp.Ads.HasDisplayedFullScreen);
        Assert.Empty(game.Failures);
    }

    [Fact]
    public void Two_who_ask_for_an_ad_at_once_both_hear_how_it_ended()
    {
        using var app = new AdApp();
        AdApp.Ads.ShowInterstitial("ClearPopup", isEnter: false, result => app.Results.Add($"{result}"));
        app.ShowInterstitial();
        app.EndFilm();
        Assert.Equal(["SHOW_FAILED", "CLOSED"], app.Results);
        Assert.False(ScreenLock.IsLock);
    }

    [Fact]
    public void An_ad_can_be_left_out_once_or_for_a_while()
    {
        using var app = new AdApp();
        AdApp.Ads.SkipInterstitialOnce();
        Assert.Equal((false, true), (MayShow(), MayShow()));
        AdApp.Ads.SkipInterstitial(43200);
        AdApp.Ads.SkipInterstitial(50);
        app.Step(43199);
        Assert.False(MayShow());
        app.Step(2);
        Assert.True(MayShow());
    }

    [Fact]
    public void Who_has_bought_themselves_free_sees_neither_banner_nor_interstitials_but_may_watch_videos()
    {
        using var app = new AdApp();
        List<bool> banner = [];
        AdKit.House.Banner = banner.Add;
        AdApp.Ads.ShowBanner();
        AdApp.Ads.Stop();
        Assert.Equal([true, false], banner);
        Assert.Equal((false, true), (MayShow(), AdApp.Ads.IsPossibleToShowVideo()));
        app.ShowInterstitial();
        Assert.Equal(["NOT_POSSIBLE_TO_SHOW"], app.Results);
        Assert.False(ScreenLock.IsLock);
    }

    /// <param name="reward">Seconds from the close to the reward; none when there is no reward at all.</param>
    [Theory]
    [InlineData(15, 0.0, "COMPLETE_SHOW")]
    [InlineData(15, 0.5, "COMPLETE_SHOW")]
    [InlineData(15, 2.0, "USER_CANCELED")]
    [InlineData(5, 0.5, "USER_CANCELED")]
    [InlineData(28, null, "USER_CANCELED")]
    [InlineData(31, null, "COMPLETE_SHOW")]
    public void A_video_pays_when_it_was_watched(double seconds, double? reward, string result)
    {
        using var app = new AdApp();
        app.ShowVideo();
        Assert.True(Speaker.IsPaused);
        app.Step(seconds);
        app.EndFilm(isWatched: reward == 0);
        if (reward > 0)
        {
            app.Step(reward.Value);
            AdKit.Rewards.Tell(AdNews.ReceivedReward, "house-video");
        }
        AdKit.Rewards.Tell(AdNews.Hidden, "house-video");
        app.Steps(60);
        Assert.Equal([result], app.Results);
        Assert.Equal((false, false, true), (ScreenLock.IsLock, Speaker.IsPaused, AdApp.Ads.IsPossibleToShowVideo()));
        // Nobody sees another film right after it.
        Assert.False(MayShow());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_network_may_answer_from_a_thread_of_its_own(bool isVideo)
    {
        using var app = new AdApp();
        AdKit.House.Speak = TestHost.OnAnotherThread;
        if (isVideo) app.ShowVideo();
        else app.ShowInterstitial();
        app.EndFilm(isWatched: true);
        Assert.Equal([isVideo ? "COMPLETE_SHOW" : "CLOSED"], app.Results);
        Assert.Empty(app.Failures);
    }

    [Theory]
    [InlineData(true, "COMPLETE_SHOW")]
    [InlineData(false, "SHOW_FAILED")]
    public void An_ad_ends_even_if_those_who_hear_of_it_fail(bool isShown, string result)
    {
        using var app = new AdApp();
        AdApp.Ads.OnShown += _ => throw new InvalidOperationException();
        if (!isShown) AdKit.House.Film = null;
        app.ShowVideo();
        app.EndFilm(isWatched: true);
        Assert.Equal([result], app.Results);
        Assert.Equal((false, false), (ScreenLock.IsLock, Speaker.IsPaused));
    }

    [Fact]
    public void Who_comes_back_from_a_video_that_never_reports_its_end_is_paid_after_two_seconds()
    {
        using var app = new AdApp();
        app.ShowVideo();
        app.Host.Pause(true);
        app.Host.Pause(false);
        Assert.True(Speaker.IsPaused);
        app.Step(5);
        app.Steps(3);
        Assert.Empty(app.Results);

        AdKit.House.Speak = _ => { };
        app.EndFilm();
        app.Step(1.9);
        Assert.Empty(app.Results);
        app.Step(0.2);
        app.Steps(3);
        Assert.Equal(["COMPLETE_SHOW"], app.Results);
        Assert.Equal((false, false), (ScreenLock.IsLock, Speaker.IsPaused));
    }

    [Fact]
    public void Failed_loads_are_tried_again_and_a_device_with_little_memory_tries_only_when_asked()
    {
        using var app = new AdApp(hasAds: false);
        var (interstitials, videos) = (Pauses(AdKit.Interstitials), Pauses(AdKit.Rewards));
        app.Steps(2000, 0.1);
        Assert.Equal([2, 4, 8, 16, 32, 64, 64], interstitials);
        Assert.Equal([30, 30, 30, 30, 30, 30], videos);
        app.ShowVideo();
        app.Steps(2);
        Assert.Equal(["NOT_POSSIBLE_TO_SHOW"], app.Results);
    }

    /// <summary>Between the tries, the first of which is past already.</summary>
    static List<int> Pauses(AdFilms films)
    {
        var last = 0.0;
        List<int> pauses = [];
        films.Told += _ =>
        {
            pauses.Add((int)Math.Round(Frame.Time - last));
            last = Frame.Time;
        };
        return pauses;
    }

    [Theory]
    [InlineData(1000, "COMPLETE_SHOW", 1)]
    [InlineData(5000, "LOAD_TIMEOUT", 0)]
    public void A_device_with_little_memory_loads_an_ad_when_it_is_wanted_and_waits_three_seconds(int loads, string result, int impressions)
    {
        using var app = new AdApp(memory: 2047);
        AdKit.House.LoadMilliseconds = loads;
        Assert.False(AdKit.Rewards.IsReady("house-video"));
        app.ShowVideo();
        // Who is away meanwhile has seen nothing yet.
        app.Host.Pause(true);
        app.Host.Pause(false);
        app.Steps(40, 0.1);
        app.EndFilm(isWatched: true);
        Assert.Equal([result], app.Results);
        Assert.Equal((impressions, false), (AdApp.Ads.ImpressionCount, ScreenLock.IsLock));
    }

    [Theory]
    [InlineData(0.0125, "0.012", "0.0125")]
    [InlineData(0.0135, "0.014", "0.0135")]
    [InlineData(0.0004, "0", "0.0004")]
    [InlineData(1.0, null, null)]
    [InlineData(-0.1, null, null)]
    public void What_an_ad_earns_is_reported_alike_in_every_language(double revenue, string? total, string? exact)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        try
        {
            using var app = new AdApp();
            Attribution.StartIncome();
            var sender = new AnalyticsAppsflyerSender();
            AnalyticsHelper.AddSender(sender);
            Platform.IsTOSAgreed = true;
            AdKit.House.Revenue = revenue;
            app.ShowVideo();
            Assert.Equal(exact, Attribution.Incomes.SingleOrDefault()?.More["imp_level_revenue"]);
            if (total != null) Assert.Equal((total, "1"), (sender.GetUserProperty("iaa_revenue"), sender.GetUserProperty("iaa_reward_imp")));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void The_zones_of_a_version_stay_until_the_next_and_the_key_is_not_logged()
    {
        using var folder = new TestFolder();
        using (var app = new AdApp(folder.Path))
        {
            Assert.DoesNotContain(app.Lines, line => line.Text.Contains("\"house\""));
            SettingsStore.SetString("InterstitialZone", """[{"name":"Kept","when":1,"interval":5}]""");
        }
        using (new AdApp(folder.Path)) Assert.Equal((true, false), (MayShow("Kept", isEnter: true), MayShow()));
        using (var app = new TestHost(folder.Path))
        {
            Device.Info = Device.Info with { AppVersion = "27.0101.00" };
            app.Host.StartGame(firstScene: null);
            app.Await(Platform.InitAsync());
            Assert.Equal("success", AdManager.Config!.Validate());
            Assert.Equal((false, true), (AdManager.Config.IsMatchCondition("Kept", true), AdManager.Config.IsMatchCondition("ClearPopup", false)));
        }
    }

    [Fact]
    public void Two_guards_end_what_does_not_end_by_itself()
    {
        using var app = new AdApp();
        AdApp.Ads.SetUseAdsChecker(true, "Is this ad too long?");
        AdApp.Ads.ReserveKillAds(20);
        app.ShowInterstitial();
        var listeners = Phone.Calls.SelectMany(call => call.Arguments.OfType<PhoneListener>()).ToArray();
        listeners.OfType<NativeInterfaceManager>().First().Hear("alertButtonClicked", "Ok");
        TestHost.OnAnotherThread(() => listeners.Single(one => one.Interface.EndsWith("AdsKillerListener")).Hear("complete"));
        app.Steps(2);
        app.EndFilm();
        Assert.Equal(["CLOSED"], app.Results);
    }
}
