using KestromModule.CommonLog;
using KestromPlatform.Store;

namespace Fennoway.Tests.Platform;

/// <summary>What is told of offers, plays and purchases.</summary>
public sealed class PlayLogTests : IDisposable
{
    readonly TestFolder folder = new();
    TestHost app;
    EventCollector collector;

    public PlayLogTests() => (app, collector) = Start();

    public void Dispose()
    {
        app.Dispose();
        folder.Dispose();
    }

    (TestHost, EventCollector) Start()
    {
        var started = new PlatformHost(folder.Path);
        // The store, which has things of its own to tell, waits for the network.
        Device.Info = Device.Info with { Reach = Reach.None };
        new TobrinInstance().Initialize();
        TobrinStage.SetStageName("stage");
        return (started, EventCollector.Listen());
    }

    void StartAgain()
    {
        app.Dispose();
        (app, collector) = Start();
    }

    [Theory]
    [InlineData("", "won", "Chanceinfo chance|fail|icon_touch|life||7.00|||stage|")]
    [InlineData("REWARD", "success", "Chanceinfo reward|success|icon_touch|life|here|2.00||5.00|stage|")]
    [InlineData("REWARD USECOIN", "Success", "Chanceinfo usecoin|fail|icon_touch|life|here|2.00||5.00|stage|")]
    [InlineData("IAP", "UserCancelled", "Chanceinfo iap|fail|icon_touch|life|here|2.00|UserCancelled|5.00|stage|")]
    [InlineData("INTERSTITIAL", "success", "Chanceinfo interstitial|success|||||success|5.00|stage|")]
    public void An_offer_is_told_when_it_ends(string choices, string result, string told)
    {
        var offer = new ChanceInfoLogger("life", How.ICON_TOUCH, isRepeat: false);
        app.Step(2);
        foreach (var choice in choices.Split(' ', StringSplitOptions.RemoveEmptyEntries)) offer.ChanceClassfication(Enum.Parse<Classification>(choice), "here");
        app.Step(5);
        offer.EndProcessWith(result);
        offer.EndProcessWith(result);
        Assert.Equal([told], collector.Take());
    }

    [Fact]
    public void An_offer_is_not_looked_at_while_the_game_is_away_and_without_a_choice_it_is_told_only_the_first_time()
    {
        var (first, again) = (new ChanceInfoLogger("life", How.NONE, isRepeat: false), new ChanceInfoLogger("life", How.NONE, isRepeat: true));
        app.Step(1);
        app.Host.Pause(true);
        app.Step(100);
        app.Host.Pause(false);
        app.Step(1);
        first.ChanceClassfication(Classification.IAP, "");
        first.EndProcessWith(new PurchaseOutput { reason = Reason.PaymentDeclined });
        again.EndProcessWith("");
        Assert.Equal(["Chanceinfo iap|fail|none|life||2.00|PaymentDeclined|0.00|stage|"], collector.Take());
    }

    [Fact]
    public void An_offer_that_is_shown_again_is_looked_at_from_then_on()
    {
        var offer = new ChanceInfoLogger("life", How.NONE, isRepeat: true);
        app.Step(300);
        offer.ShowAgain();
        app.Step(2);
        offer.ChanceClassfication(Classification.USECOIN, "full");
        offer.EndProcessWith("success");
        Assert.Equal(["Chanceinfo usecoin|success|none|life|full|2.00||0.00|stage|"], collector.Take());
    }

    static string[] WithoutSession(string[] events) => [.. events.Select(text => System.Text.RegularExpressions.Regex.Replace(text, "&[0-9a-f-]{36}", "&"))];

    [Fact]
    public void A_play_is_told_with_all_that_happened_in_it()
    {
        var play = new ClearInfoLogger();
        play.StartProcessWith(2, isFirstTry: false, givenMove: 20, [new("cone", 3), new("tire", 4)]);
        play.OnEarnMoveCount(5);
        play.OnContinue();
        play.SetNarrowness(0.126f);
        play.AddUsedItem("undo");
        play.AddUsedItem("undo");
        play.AddInventoryItem("coin");
        app.Step(90);
        app.Host.Pause(true);
        app.Host.Pause(false);
        play.FinishProcessWith(WinInfo.WIN, 3, leftMove: 3, [new("cone", 0), new("tire", 1)], endScore: 70);
        Assert.Equal(["Clearinfo 1|90.00|stage&|2_3|0.13|20_5_22_3|cone_3_0/tire_4_1|1||70|||undo/undo|coin_0|"], WithoutSession(collector.Take()));
        Assert.False(SettingsStore.Has("ClearInfoLogger_SaveKey"));
        Assert.Equal("stage", TobrinStage.StageName);

        new ClearInfoLogger();
        Assert.Empty(collector.Take());
    }

    [Theory]
    [InlineData(null, "Clearinfo -1|60.00|stage&|-1_0||20_0_20_0||0||0|||||")]
    [InlineData(4, "Clearinfo -1|60.00|stage&|-1_-1||20_0_16_4||0|FORCEQUIT|-1|||||")]
    [InlineData(0, "Clearinfo 0|60.00|stage&|-1_-1||20_0_20_0||0|FORCEQUIT|-1|||||")]
    public void A_play_that_the_player_never_came_back_to_is_told_by_the_next(int? leftMove, string told)
    {
        var play = new ClearInfoLogger();
        play.StartProcessWith(-1, isFirstTry: true, givenMove: 20, missions: null);
        app.Step(60);
        if (leftMove is { } left)
        {
            play.SetFailReason("FORCEQUIT");
            play.PauseProcessWith(-1, left, missions: null, endScore: -1);
        }
        app.Host.Pause(true);
        app.Step(3600);
        StartAgain();
        TobrinStage.SetStageName("another");
        new ClearInfoLogger();
        new ClearInfoLogger();
        Assert.Equal([told], WithoutSession(collector.Take()));
    }

    [Fact]
    public void Lists_that_are_too_long_follow_in_pieces()
    {
        var play = new ClearInfoLogger();
        play.StartProcessWith(-1, isFirstTry: true, givenMove: 1, missions: null);
        play.AddUsedItem(new string('u', 250));
        play.FinishProcessWith(WinInfo.FAIL, -1, 0, missions: null, endScore: 0);
        var told = WithoutSession(collector.Take());
        Assert.EndsWith("|next|next|", told[0]);
        Assert.Equal([$"Clearinfo_usedItems stage&|{new string('u', 99)}|{new string('u', 99)}|{new string('u', 52)}", "Clearinfo_inventoryItems stage&"], told[1..]);
    }

    /// <summary>Without the key, which all of them must have in common.</summary>
    string[] TakeTransaction()
    {
        var told = collector.Take();
        Assert.Single(told.Select(text => text.Split('|')[0]).Distinct());
        return [.. told.Select(text => text[(text.IndexOf('|') + 1)..])];
    }

    [Fact]
    public void What_belongs_together_in_the_players_purse_bears_one_key()
    {
        var item = TobrinContext.Instance!.shopItems.First(item => item.IsCashPrice);
        TobrinLogger.SendIapLog("SHOP", item.id);
        var paidOut = item.rewards.Select(reward => $"Earn_iap|shop|stage|{reward.itemId}|{reward.count}|0.00|0|1");
        Assert.Equal([$"Buy|shop|stage|{item.id}|1|{item.price}|0|1", .. paidOut], TakeTransaction());
        TobrinLogger.SetValue("coin", 0.0133f);
        TobrinLogger.SetAlias("heart", "life");
        TobrinLogger.ExchangeLog(TobrinWhere.EVENT_UNLOCK, "coin", 75, "heart", 5);
        Assert.Equal(["Use|event_unlock|stage|coin|75|1.00|0|0", "Earn|event_unlock|stage|life|5|0.00|0|0"], TakeTransaction());
        TobrinLogger.ExchangeLogByAd("life", "heart", 1);
        Assert.Equal(["Earn_ad|life|stage|life|1|0.00|0|0", "Use|life|stage|life|1|0.00|0|0"], TakeTransaction());
        TobrinLogger.SendIapLog("shop", "nothing");
        Assert.Equal((0, 1), (collector.Events.Count, TobrinLogger.PurchasingCount));
    }

    [Fact]
    public void Runs_are_counted_and_a_pause_spoils_the_measure_of_a_start()
    {
        new LoadingTimeLogger().SendLog();
        StartAgain();
        var second = new LoadingTimeLogger();
        second.SendLog();
        second.SendLog();
        StartAgain();
        Clock.SetDate(Clock.UtcNow.AddDays(1));
        var third = new LoadingTimeLogger();
        app.Host.Pause(true);
        app.Host.Pause(false);
        third.SendLog();
        Assert.Empty(collector.Take());
        new LoadingTimeLogger().SendLog();
        Assert.Equal(["Loadingtime 4|2|0"], collector.Take());
    }

    [Fact]
    public void The_frame_rate_is_told_of_each_screen_and_of_every_ten_seconds_of_a_play()
    {
        var screen = new PerformanceInfoLogger("map");
        app.Steps(40, 0.05);
        screen.Leave();
        screen.Leave();
        Assert.Equal(["Performanceinfo movement|1|1|Enter|map||", "Performanceinfo movement|1|1|Leave|map|2.00|20.00"], collector.Take());

        var play = new PerformanceInfoPlayLogger();
        play.AddMoveCount(3);
        app.Steps(510, 0.05);
        play.Finish(PerformanceInfoPlayLogger.FinishReason.CLEAR);
        app.Steps(600, 0.05);
        Assert.Equal(["Performanceinfo performance|1|10|stage|3|20.00|0", "Performanceinfo performance|1|20|stage|3|20.00|0"], collector.Take());
    }
}
