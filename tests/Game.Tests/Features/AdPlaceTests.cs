using HeartSystem;
using KestromModule.Core;
using KestromModule.Ombrel;
using KestromPlatform.Promotion.Guidelines;
using Pexmora.Promotion;
using Popups;
using Record;
using Tessaro;
using ToastMessageSystem;

namespace Fennoway.Tests.Game;

/// <summary>Where a player meets ads.</summary>
public sealed class AdPlaceTests
{
    static PlayedGame Returning(TestFolder folder, bool hasNoAds = false)
    {
        using (var before = new PlayingApp(folder.Path))
        {
            PlayerInfo.HighestClearedLevelIndex = 24;
            if (hasNoAds) BuyNoAds();
            before.Host.Close();
        }
        return new PlayedGame(folder.Path);
    }

    static void BuyNoAds()
    {
        Owned.Gain("adsfree", 1);
        Owned.Save();
    }

    [Theory]
    [InlineData(false, "28 30")]
    [InlineData(true, "")]
    public void Films_come_between_levels_now_and_then_but_not_to_who_has_paid(bool hasNoAds, string after)
    {
        using var folder = new TestFolder();
        using var game = Returning(folder, hasNoAds);
        List<int> seen = [];
        for (var level = 26; level <= 30; level++)
        {
            game.ArriveHome();
            game.SkipLevel(level);
            game.Expect("PlayPage", "ClearPopup");
            game.Click("NEXT");
            if (WatchFilm(game)) seen.Add(level);
            game.ArriveHome();
            game.Step(330);
        }
        Assert.Equal(after, string.Join(' ', seen));
        Assert.Equal(!hasNoAds, AdManager.Instance!.Running);
    }

    [Fact]
    public void A_new_try_begins_after_the_film()
    {
        using var folder = new TestFolder();
        // The game's own list has none there.
        using (new PlayingApp(folder.Path)) SettingsStore.SetString("InterstitialZone", """[{"Name":"FailPopup","When":"OUT","Interval":600}]""");
        using var game = Returning(folder);
        game.ArriveHome();
        game.Step(600);
        game.Begin(26);
        game.LoseLevel();
        game.GiveUp();
        game.Click("RETRY");
        Assert.True(WatchFilm(game));
        game.Expect("PlayPage");
        Assert.Equal(0, LevelLoader.CurrentPhaseIndex);
    }

    /// <summary>If there is one.</summary>
    static bool WatchFilm(PlayedGame game)
    {
        game.Steps(7 * 60);
        if (Scene.Kept.Root.Below<HouseFilm>() is not { } film) return false;
        game.Tap(film.Node.AllBelow<PushButton>().First());
        return true;
    }

    [Fact]
    public void The_banner_makes_way_for_karts_that_were_put_aside()
    {
        using var folder = new TestFolder();
        using var game = Returning(folder);
        game.ArriveHome();
        Assert.Null(Banner);
        game.Begin(26);
        game.Expect("PlayPage");
        Assert.NotNull(Banner);
        game.DriveOne();
        game.Rules.MoveToTempMemory();
        game.Until(() => Banner == null, 1);
        game.DriveOne();
        game.Rules.InputTempMemory(game.Rules.TempMemory[0]);
        game.Until(() => Banner != null, 1);
    }

    static HouseBanner? Banner => Scene.Kept.Root.Below<HouseBanner>();

    [Theory]
    [InlineData("watched", true)]
    [InlineData("left", false)]
    [InlineData("not shown", false)]
    public void A_video_lets_the_player_go_on(string video, bool goesOn)
    {
        using var app = new PopupTable();
        app.Steps(3);
        ContinueVideoGuide.OnLevelStartWithoutContinue(19);
        var answer = app.Open("ContinuePopup");
        AdKit.House.Film = video == "not shown" ? null : _ => Task.FromResult(video == "watched");
        app.Click("FREE");
        Assert.Equal((goesOn, false), (answer.IsCompleted, Speaker.IsPaused));
        if (!goesOn) Assert.Contains("ContinuePopup", PopupManager.GetOpenedPopups.Select(popup => popup.GetName()));
    }

    [Fact]
    public void Who_waits_in_vain_for_a_video_hears_why()
    {
        using var app = new AdApp(memory: 1024);
        AdKit.House.LoadMilliseconds = 5000;
        HeartManager.Instance.UseHeart(1);
        _ = HeartStorePopup.AskAsync();
        app.Steps(60);
        app.Tap(((HeartStorePopup)PopupManager.CurrentPopup!).Node.AllBelow<PushButton>().Single(button => button.Text == "FREE"));
        app.Step(2.9);
        Assert.True(ScreenLock.IsLock);
        app.Step(0.2);
        app.Steps(3);
        Assert.False(ScreenLock.IsLock);
        Assert.Contains(Scene.First<ToastMessageView>()!.Node.AllBelow<Label>(), label => label.Text.StartsWith("The ad is currently unavailable"));
    }

    [Fact]
    public void The_offer_to_go_on_for_a_video_is_rare()
    {
        using var app = new PopupTable();
        app.Steps(3);
        Assert.Equal(ContinueVideoStatus.CanShow, Try(level: 19));
        Assert.Equal(ContinueVideoStatus.BeforeUnlockLevel, Try(level: 18));

        ContinueVideoStatus[] tries = [.. Enumerable.Range(1, 6).Select(_ => Try(level: 30))];
        Assert.Equal([5], Enumerable.Range(1, 6).Where(i => tries[i - 1] == ContinueVideoStatus.PassThisTry));

        ContinueVideoGuide.OnShowVideo();
        ContinueVideoGuide.OnContinueWithVideo();
        Assert.Equal(ContinueVideoStatus.ContinuedWithVideo, ContinueVideoGuide.CanShowVideo());
        Assert.Equal(ContinueVideoStatus.LastContinuedIn5Minute, Try(level: 30));
        app.Step(301);
        Assert.Equal(ContinueVideoStatus.CanShow, Try(level: 30));

        ContinueVideoGuide.OnContinueWithCoin();
        Assert.Equal(ContinueVideoStatus.ContinuedWithCoin, Try(level: 30));
        BuyNoAds();
        Assert.Equal(ContinueVideoStatus.IsPurchasedUser, Try(level: 31));
    }

    /// <summary>Plays it until the row is full.</summary>
    static ContinueVideoStatus Try(int level)
    {
        ContinueVideoGuide.OnLevelStartWithoutContinue(level);
        ContinueVideoGuide.OnEnterContinuePopup();
        return ContinueVideoGuide.CanShowVideo();
    }

    [Fact]
    public void Who_wanted_to_see_videos_in_vain_may_be_consoled_once_a_day()
    {
        using var app = new PlayingApp();
        VideoShowFailHandleGuide.RecordVideoShowResult(Video.Result.SHOW_FAILED, "heart");
        VideoShowFailHandleGuide.RecordVideoShowResult(Video.Result.USER_CANCELED, "heart");
        Assert.Equal((true, false), (VideoShowFailHandleGuide.IsVideoButtonEnabled("heart"), VideoShowFailHandleGuide.IsRewardNeed()));
        VideoShowFailHandleGuide.RecordVideoShowResult(Video.Result.LOAD_TIMEOUT, "heart");
        Assert.Equal((false, true), (VideoShowFailHandleGuide.IsVideoButtonEnabled("heart"), VideoShowFailHandleGuide.IsRewardNeed()));

        VideoShowFailHandleGuide.RecordAfterFailRewardGranted();
        Assert.False(VideoShowFailHandleGuide.IsRewardNeed());
        app.Step(24 * 60 * 60);
        Assert.True(VideoShowFailHandleGuide.IsRewardNeed());
        VideoShowFailHandleGuide.RecordVideoShowResult(Video.Result.COMPLETE_SHOW, "heart");
        Assert.False(VideoShowFailHandleGuide.IsRewardNeed());
    }
}
