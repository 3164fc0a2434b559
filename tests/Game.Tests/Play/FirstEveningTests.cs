using KestromModule.ConfigurationSystem;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.AnalyticsVanth;

namespace Fennoway.Tests.Game;

/// <summary>What is told of a new player's first evening: they clear a level, fail the next one, pay to go on, and close the game amid it.</summary>
public sealed class FirstEveningTests : IDisposable
{
    readonly TestFolder folder = new();
    readonly WebServer server = new();

    public void Dispose()
    {
        server.Dispose();
        folder.Dispose();
    }

    static void Play(PlayedGame game)
    {
        game.PlayLevel();
        game.Click("NEXT");
        game.ArriveHome();
        game.Click("LEVEL 2");
        game.Expect("MainPage", "ReadyPopup");
        game.Click("PLAY");
        game.Until(() => game.Popup == "TutorialPopup" && !game.IsLocked);
        game.FollowTutorial();
        game.LoseLevel();
        game.Expect("PlayPage", "ContinuePopup");
        game.Click("CONTINUE");
        game.Expect("PlayPage");
        game.Host.Close();
    }

    /// <summary>The name, and the first value where it is a word of the game.</summary>
    static string Short(string name, string first) =>
        name is "connection_step" or "Clearinfo" or "Chanceinfo" or "TOS_Agreed" ? $"{name} {first}" : name;

    static string[] Told(IEnumerable<OutsideEvent> events) => [.. events.Select(told => Short(told.Name, $"{told.Values.GetValueOrDefault("v1")}"))];

    [Fact]
    public void Each_collector_hears_what_it_is_to_get()
    {
        string[] cloud;
        using (var game = new PlayedGame(folder.Path, logService: server.Url + "/log"))
        {
            Play(game);
            cloud = Told(CloudKit.Events);
            Assert.Equal(
                ["session_start", "tos_agreed_start", "tos_agreed_end", "cmp_end", "att_end", "noti_start", "loadcompletetime",
                    "enter_lv_1", "tuto_1", "clear_lv_1", "enter_lv_2", "tuto_2", "clear_lv_2", "enter_lv_3", "clear_lv_3",
                    "enter_main_lv_2", "enter_lv_4", "tuto_4"],
                cloud.Where(told => told.StartsWith("connection_step") && !IsOfAd(told)).Select(told => told.Split(' ')[1]));
            Assert.Equal(
                ["TOS_Agreed 0", "AEO_GETC", "level_start", "level_end", "Clearinfo 1", "level_start", "level_end", "Clearinfo 1",
                    "level_start", "level_end", "Clearinfo 1", "AEO_GETC", "level_start", "AEO_USEC", "Chanceinfo usecoin",
                    "session", "AEO_SESS_CV30", "AEO_SESS", "AEO_SESS_1"],
                cloud.Where(IsOfInterest));
            Assert.Equal(["AEO_SESS_CV30", "AEO_SESS_1"], Told(Attribution.Events).Where(IsOfInterest));
            Assert.Empty(game.Failures);
        }
        Assert.Empty(server.Calls);

        // Its clock was never known. The next start brings it all.
        string[] onlyCloud = ["level_start", "level_end", "earn_virtual_currency", "spend_virtual_currency"];
        Assert.Equal(cloud.Except(onlyCloud).Order(), Deliver(cloud.Count(told => !onlyCloud.Contains(told))).Distinct().Order());
    }

    static bool IsOfInterest(string told) =>
        told.Split(' ', '_')[0] is "TOS" or "level" or "Clearinfo" or "Chanceinfo" or "AEO" or "session"
        && !told.StartsWith("AEO_SKAN") && !IsOfAd(told);

    /// <summary>Whether one is shown is another story.</summary>
    static bool IsOfAd(string told) => told.Contains("interstitial") || told.StartsWith("AEO_INADS");

    /// <summary>All that the log service gets until there are so many, without what this start adds.</summary>
    string[] Deliver(int count)
    {
        server.Answer("/log", "");
        server.Answer("/api/time.php", "20270301120000");
        using var app = new TestHost(folder.Path);
        Configuration.Set("TimeServiceUrl", server.Url + "/api/time.php");
        new PlatformContext().Initialize();
        AnalyticsHelper.AddSender(new AnalyticsVanthSender(server.Url + "/log"));
        AnalyticsHelper.LogEvent("hello");
        string[] received = [];
        app.Meanwhile(() => (received = Received()).Length == count, step: 1);
        return received;
    }

    string[] Received() =>
    [
        .. from call in server.Calls
           where call.Path.StartsWith("/log?") && !call.Path.Contains("event=hello")
           let values = call.Path[5..].Split('&').Select(pair => pair.Split('=')).ToDictionary(pair => pair[0], pair => Uri.UnescapeDataString(pair[1]))
           select Short(values["event"], values.GetValueOrDefault("v1", "")),
    ];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void How_long_the_start_took_is_told_only_of_players_who_have_agreed(bool hasAgreed)
    {
        using (new TestApp(folder.Path)) Platform.IsTOSAgreed = hasAgreed;
        using var game = new PlayedGame(folder.Path, logService: server.Url + "/log");
        game.Until(() => game.Page != "");
        game.Steps(20);
        Assert.Equal(hasAgreed, CloudKit.Events.Count(told => told.Name == "BootTime") == 1);
        Assert.Equal(hasAgreed, SettingsStore.Has("boottime"));
    }

    [Fact]
    public void Where_nobody_collects_nothing_is_sent_counted_or_kept()
    {
        using (var game = new PlayedGame(folder.Path))
        {
            Play(game);
            Assert.Empty(CloudKit.Events.Concat(Attribution.Events));
        }
        Assert.False(File.Exists(Path.Combine(folder.Path, "analyticsvanthsender.db")));
        var kept = File.ReadAllText(Path.Combine(folder.Path, "settings"));
        foreach (var word in new[] { "AEO_", "ClearInfo", "LOADING_TIME", "TOBRIN", "Session", "iaa_" }) Assert.DoesNotContain(word, kept);
    }
}
