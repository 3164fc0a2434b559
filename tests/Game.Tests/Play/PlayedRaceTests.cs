using System.Numerics;
using KestromModule.Ombrel;
using KestromPlatform.Lumeth.Template;
using KestromPlatform.OstrelRace.Template;
using Popups;
using Record;

namespace Fennoway.Tests.Game;

/// <summary>Races from where a player sits, with the services behind the game.</summary>
public sealed class PlayedRaceTests : IDisposable
{
    const double Season = 14 * 24 * 60 * 60;

    readonly TestFolder folder = new();
    readonly RunningServices services = new();

    public PlayedRaceTests()
    {
        using var app = new TestApp(folder.Path);
        PlayerInfo.HighestClearedLevelIndex = OstrelRaceManager.UnlockLevelNumber - 1;
        SettingsStore.SetInt("LastShownIndex", OstrelRaceManager.UnlockLevelNumber);
        foreach (var popup in new[] { nameof(WinstreakOpenPopup), nameof(HavingFunPopup) }) BasePopupHandler.SetHaveEverSeen(popup, true);
    }

    public void Dispose()
    {
        services.Dispose();
        folder.Dispose();
    }

    PlayedGame Start(string? from = null, Disk? disk = null) => new(from ?? folder.Path, services, disk: disk);

    /// <summary>A player who has joined their first race.</summary>
    PlayedGame StartRace(Disk? disk = null)
    {
        var game = Start(disk: disk);
        Expect(game, nameof(OstrelRaceEnterPopup));
        game.Click("START");
        Expect(game, nameof(OstrelRaceSearchingPopup));
        Expect(game, nameof(OstrelRaceProgressPopup));
        game.Click("close");
        Expect(game, nameof(InputNamePopup));
        game.Tap(((Component)PopupManager.CurrentPopup!).Node.Below<TextInput>()!);
        game.Type("Mina");
        game.Click("OK");
        Expect(game, "");
        return game;
    }

    static void Expect(PlayedGame game, string popup)
    {
        game.Meanwhile(() => game.Page == "MainPage" && game.Popup == popup, 1 / 60d);
        game.Meanwhile(() => !game.IsLocked || popup == nameof(OstrelRaceRewardChestPopup), 1 / 60d);
        game.Steps(12);
    }

    static void ClearLevels(PlayedGame game, int count)
    {
        for (; count > 0; count--)
        {
            var cleared = OstrelRaceManager.Instance.Submit();
            game.Meanwhile(() => cleared.IsCompleted);
        }
    }

    static void OpenRace(PlayedGame game)
    {
        game.Tap(Scene.First<OstrelRaceButton>()!);
        Expect(game, nameof(OstrelRaceProgressPopup));
    }

    static string? ButtonText => Scene.First<OstrelRaceButton>()?.Node.Below<PushButton>()!.Text;
    static bool Shows(string text) => ((Component)PopupManager.CurrentPopup!).Node.AllBelow<Label>().Any(label => label.Text.Contains(text));
    static int Coins => Wallet.GetItemCount(Item.Coin);

    [Fact]
    public void The_first_gets_their_coins_with_the_last_level_and_joins_the_next_race_at_once()
    {
        using var game = StartRace();
        ClearLevels(game, 10);
        OstrelRaceManager.Instance.SendRedraw();
        game.Meanwhile(() => ButtonText == "OPEN", 1 / 60d);
        var before = Coins;
        OpenRace(game);
        Expect(game, nameof(OstrelRaceRewardChestPopup));
        Expect(game, "");
        Assert.Equal(before + 100, Coins);
        game.Meanwhile(() => ButtonText == "-", 1 / 60d);
        // No time runs yet.
        Assert.Null(Scene.First<OstrelRaceTimer>());
        game.Tap(Scene.First<OstrelRaceButton>()!);
        Expect(game, nameof(OstrelRaceEnterPopup));
        game.Click("START");
        Expect(game, nameof(OstrelRaceSearchingPopup));
        Expect(game, nameof(OstrelRaceProgressPopup));
        game.Meanwhile(() => Shows("0/10"), 1 / 60d);
        Assert.Empty(game.Failures);
    }

    [Fact]
    public void A_prize_that_the_service_cannot_tell_now_waits_for_the_next_look()
    {
        using var game = StartRace();
        ClearLevels(game, 10);
        var before = Coins;
        services.Answer("/ostrel/ReceiveReward", """{"result":"failure","reason":""}""");
        OpenRace(game);
        game.Meanwhile(() => Shows("Please check your"), 1 / 60d);
        game.Click("close");
        Expect(game, "");
        game.Tap(Scene.First<OstrelRaceButton>()!);
        game.Meanwhile(() => Coins == before + 100, 1 / 60d);
    }

    [Fact]
    public void Who_has_been_paid_is_told_so_when_the_answer_gets_lost()
    {
        using var game = StartRace();
        ClearLevels(game, 10);
        services.Drop("/ostrel/Confirm", isHeard: true);
        OpenRace(game);
        Expect(game, nameof(OstrelRaceRewardChestPopup));
        Expect(game, "");
        var after = Coins;
        OpenRace(game);
        game.Meanwhile(() => Shows("You finished 1st") && ButtonText == "-", 1 / 60d);
        Assert.Equal(after, Coins);
    }

    [Fact]
    public void A_new_name_is_seen_at_once_in_the_list_behind_it_and_in_the_race()
    {
        using var game = StartRace();
        game.Click("Leaderboard");
        game.Meanwhile(() => IsListed("Mina"), 1 / 60d);
        game.Click("gear");
        game.Expect("MainPage", nameof(SettingPopup));
        game.Click("Change name");
        game.Expect("MainPage", nameof(InputNamePopup));
        game.Type("rva");
        game.Click("OK");
        game.Expect("MainPage", nameof(SettingPopup));
        game.Click("close");
        game.Meanwhile(() => IsListed("Minarva"), 1 / 60d);
        game.Click("Home");
        Expect(game, "");
        OpenRace(game);
        game.Meanwhile(() => Shows("Minarva"), 1 / 60d);

        static bool IsListed(string name) => Scene.First<LeaderboardRoot>()!.Node.AllBelow<Label>().Any(label => label.Text == name);
    }

    /// <summary>At once for whoever comes back to the window, or sees the race below the next level; else within a minute.</summary>
    [Theory]
    [InlineData(true, false, 5)]
    [InlineData(false, true, 5)]
    [InlineData(false, false, 60)]
    public void The_map_tells_the_place_of_a_player_whom_the_others_have_passed(bool wasMinimised, bool opensLevel, double seconds)
    {
        using var game = StartRace();
        Assert.Equal("1", ButtonText);
        services.Now += TimeSpan.FromSeconds(Season / 4);
        // What was heard of the race before counts no more.
        game.Step(31);
        game.Host.Pause(wasMinimised);
        game.Host.Pause(false);
        if (opensLevel) game.Click("LEVEL 16");
        game.Until(() => ButtonText == "5", seconds);
    }

    /// <summary>Else a kill between the two would take the point.</summary>
    [Fact]
    public void A_won_level_and_its_point_reach_the_disk_together()
    {
        var disk = new WatchedDisk();
        using var game = StartRace(disk);
        HashSet<(int Cleared, int Points)> kept = [];
        disk.SettingsWritten += () => kept.Add((PlayerInfo.HighestOpenedLevelIndex, OstrelRaceHelper.GetMyData()!.score));
        game.SkipLevel(16);
        game.Expect("PlayPage", nameof(ClearPopup));
        Assert.Equal([(15, 0), (16, 1)], kept.Order());
    }

    [Theory]
    [InlineData(111, true)]
    [InlineData(112, false)]
    public void Nobody_is_invited_to_a_race_that_the_last_levels_are_too_few_for(int cleared, bool isInvited)
    {
        using (new TestApp(folder.Path))
        {
            PlayerInfo.HighestClearedLevelIndex = cleared - 1;
            OstrelRaceManager.HaveEverSeenTutorialPopup = true;
        }
        using var game = Start();
        game.ArriveHome();
        Assert.Equal(isInvited, Scene.First<OstrelRaceButton>() != null);
        game.Click($"LEVEL {cleared + 1}");
        Expect(game, nameof(ReadyPopup));
        game.Steps(60);
        Assert.Equal(isInvited, Shows("Zoomara awaits you!"));
    }

    [Fact]
    public void A_race_that_ends_with_the_last_level_is_paid_and_no_other_offered()
    {
        using (new TestApp(folder.Path)) PlayerInfo.HighestClearedLevelIndex = 110;
        using var game = StartRace();
        PlayerInfo.HighestClearedLevelIndex = 120;
        ClearLevels(game, 10);
        var before = Coins;
        OpenRace(game);
        Expect(game, nameof(OstrelRaceRewardChestPopup));
        Expect(game, "");
        game.Meanwhile(() => Scene.First<OstrelRaceButton>() == null, 1 / 60d);
        Assert.Equal(before + 100, Coins);
    }

    [Fact]
    public void Services_that_come_up_after_the_game_bring_the_races()
    {
        services.Stop();
        using var game = Start();
        Expect(game, "");
        services.StartAgain();
        game.Tap(Scene.First<OstrelRaceButton>()!);
        Expect(game, nameof(OstrelRaceEnterPopup));
    }

    [Fact]
    public void Who_has_joined_without_hearing_it_presses_again()
    {
        using var game = Start();
        Expect(game, nameof(OstrelRaceEnterPopup));
        services.Drop("/ostrel/Register", isHeard: true);
        game.Click("START");
        Assert.False(Shows("START"));
        game.Meanwhile(() => Shows("START"), 1 / 60d);
        game.Click("START");
        Expect(game, nameof(OstrelRaceSearchingPopup));
    }

    [Fact]
    public void One_long_frame_while_others_are_sought_keeps_nobody_from_the_race()
    {
        using var game = Start();
        Expect(game, nameof(OstrelRaceEnterPopup));
        game.Click("START");
        game.Meanwhile(() => PopupManager.CurrentPopup is OstrelRaceSearchingPopup, 1 / 60d);
        game.Step(2);
        Expect(game, nameof(OstrelRaceProgressPopup));
    }

    /// <summary>The service offers the prize until it has heard that the race was seen.</summary>
    [Fact]
    public void A_game_that_is_killed_at_the_finish_pays_once()
    {
        int before;
        using (var game = StartRace())
        {
            ClearLevels(game, 10);
            game.Step(Season);
            game.Meanwhile(() => ButtonText == "OPEN", 1 / 60d);
            before = Coins;
        }
        services.Answer("/ostrel/Confirm", "");
        TestFolder killed;
        using (var game = Start())
        {
            game.Meanwhile(() => ButtonText == "OPEN", 1 / 60d);
            OpenRace(game);
            Expect(game, nameof(OstrelRaceRewardChestPopup));
            killed = folder.Snapshot();
        }
        using (killed)
        using (var game = Start(killed.Path))
        {
            game.Meanwhile(() => ButtonText == "OPEN", 1 / 60d);
            Assert.Equal(before + 100, Coins);
            OpenRace(game);
            game.Meanwhile(() => Shows("You finished 1st") && ButtonText == "-", 1 / 60d);
            Assert.Equal(before + 100, Coins);
        }
    }

    [Fact]
    public void A_race_that_nobody_can_ask_for_goes_on()
    {
        using var game = StartRace();
        ClearLevels(game, 3);
        services.Stop();
        OpenRace(game);
        game.Click("close");
        Expect(game, "");
        ClearLevels(game, 1);
        services.StartAgain();
        ClearLevels(game, 1);
        OpenRace(game);
        game.Meanwhile(() => Shows("5/10"), 1 / 60d);
        Assert.DoesNotContain(services.Calls, call => call.Path == "/ostrel/Confirm");
    }

    [Fact]
    public void Nobody_has_to_wait_for_a_service_that_is_silent()
    {
        using var game = StartRace();
        // Else the answer to an earlier question does for this one, too.
        game.Receive(OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: false));
        var silence = new TaskCompletionSource();
        services.Delay("/ostrel/GetMyGroup", silence.Task);
        OpenRace(game);
        Assert.True(Shows("Loading..."));
        game.Click("close");
        Expect(game, "");
        silence.SetResult();
    }

    [Fact]
    public void Who_has_won_nothing_when_time_runs_out_is_cheered_up_before_their_eyes()
    {
        using var game = StartRace();
        OpenRace(game);
        game.Meanwhile(() => Shows("Mina"), 1 / 60d);
        game.Click("close");
        Expect(game, "");
        ClearLevels(game, 2);
        OpenRace(game);
        // Else the weeks pass while the service is being asked, and the question is given up.
        game.Meanwhile(() => Shows("2/10"), 1 / 60d);
        var before = Coins;
        game.Step(Season);
        game.Meanwhile(() => Shows("Cheer up!"), 1 / 60d);
        game.Meanwhile(() => OstrelRaceManager.Instance.State == LeaderBoardState.NotJoined, 1 / 60d);
        game.Click("close");
        Expect(game, "");
        game.Meanwhile(() => ButtonText == "-", 1 / 60d);
        Assert.Equal(before, Coins);
    }

    /// <summary>For longer than the map needs to look at the race again.</summary>
    [Fact]
    public void The_race_and_its_button_behind_it_count_the_last_day_together()
    {
        using var game = StartRace();
        game.Step(Season - 5000.3);
        OpenRace(game);
        game.Meanwhile(() => Shows("Mina"), 1 / 60d);
        Assert.Matches(@"^01:\d\d:\d\d$", Times().First());
        for (var frames = 70 * 60; frames > 0; frames--, game.Step())
            Assert.True(Times() is [var race, var button] && race == button, string.Join(" and ", Times()));

        static string[] Times() => [.. new[] { Scene.Kept, Scene.Current }.SelectMany(scene => scene.Root.AllBelow<OstrelRaceTimer>()).Select(timer => timer.timerTMP.Text)];
    }

    [Fact]
    public void Who_watches_the_race_while_others_take_all_prizes_sees_it_end()
    {
        using var game = StartRace();
        OpenRace(game);
        game.Meanwhile(() => Shows("Mina"), 1 / 60d);
        var (race, tier) = (OstrelRaceHelper.LatestData!.RankingDocument!.rankingId, OstrelRaceHelper.LatestData.LeaderboardData!.tier);
        OtherPlayer[] others = [services.AddPlayer(), services.AddPlayer(), services.AddPlayer()];
        foreach (var other in others) other.Ask("/ostrel/Register", $$"""{"rankingId":"{{race}}","tier":"{{tier}}","name":"Jo"}""");
        foreach (var other in others) other.Ask("/ostrel/Submit", $$"""{"rankingId":"{{race}}","name":"Jo","score":10}""");
        game.Until(() => Shows("Cheer up!"), seconds: 70);
    }

    [Fact]
    public void Whoever_knows_the_race_can_join_it_below_the_ready_popup()
    {
        using var game = Start();
        Expect(game, nameof(OstrelRaceEnterPopup));
        game.Click("close");
        Expect(game, "");
        game.Click("LEVEL 16");
        Expect(game, nameof(ReadyPopup));
        OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: false).Forget();
        // What the service has just said is told again at once.
        game.Steps(60);
        Assert.False(Shows("Zoomara awaits you!"));
        game.Click("close");
        Expect(game, "");

        OstrelRaceManager.HaveEverSeenTutorialPopup = true;
        game.Click("LEVEL 16");
        Expect(game, nameof(ReadyPopup));
        game.Meanwhile(() => Shows("Zoomara awaits you!"), 1 / 60d);
        game.Steps(30);
        game.Click("Start");
        Expect(game, nameof(OstrelRaceProgressPopup));
        game.Click("close");
        Expect(game, nameof(InputNamePopup));
        game.Click("close");
        Expect(game, nameof(ReadyPopup));
        Assert.True(Shows("0/10"));
    }

    [Fact]
    public void What_the_service_gives_lies_in_a_chest_that_opens_under_the_finger()
    {
        using var game = StartRace();
        ClearLevels(game, 10);
        game.Step(Season);
        game.Meanwhile(() => ButtonText == "OPEN", 1 / 60d);
        OstrelRaceRewardPopup.AskAsync(OstrelRaceHelper.LatestData!).Forget();
        Expect(game, nameof(OstrelRaceRewardPopup));
        game.Steps(60);
        Assert.False(Shows("CLAIM"));
        game.Tap(Vector2.Zero);
        game.Steps(90);
        Assert.True(Shows("x100") && Shows("CLAIM"));
        game.Click("CLAIM");
        Expect(game, "");
        Assert.Equal("-", ButtonText);
    }
}
