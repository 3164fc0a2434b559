using HeartSystem;
using Popups;
using Record;

namespace Fennoway.Tests.Game;

/// <summary>What is paid and what it brings reach the disk together, whenever the game is killed.</summary>
public sealed class KillTests
{
    [Theory]
    [InlineData("what a new player begins with")]
    [InlineData("hearts for coins")]
    [InlineData("a booster for coins")]
    [InlineData("the wheel's prize for the day's spin")]
    [InlineData("the gift for five levels in a row")]
    [InlineData("a won level's coins and step")]
    [InlineData("playing on for coins")]
    [InlineData("two boosters for a level")]
    [InlineData("the maker's gift for its note")]
    public void A_deal_is_kept_as_a_whole_or_not_at_all(string deal)
    {
        using var folder = new TestFolder();
        var disk = new WatchedDisk();
        using var app = new PopupTable(folder.Path, disk: disk);
        PlayerInfo.HighestClearedLevelIndex = 18;
        BasePopupHandler.SetHaveEverSeen(nameof(WinstreakOpenPopup), true);
        (WinstreakManager.Instance.CurrentWinStreak, WinstreakManager.Instance.LastShownProgress) = (5, 4);
        RewardManager.GainRewards([RewardInfo.ReadyMagnet(1), RewardInfo.ReadyExtraSlot(1)], "");
        HeartManager.Instance.UseHeart(2);
        HeartManager.Instance.SetHeartCheckerForInterruptiveQuit(true);
        SettingsStore.Save();

        var before = Things();
        List<string> kept = [];
        disk.SettingsWritten += () => kept.Add(Things());
        switch (deal)
        {
            case "what a new player begins with":
                Wallet.DeleteFirstItemHistory();
                Wallet.CheckAndGetFirstItem();
                break;
            case "hearts for coins": Press("HeartStorePopup", "30"); break;
            case "a booster for coins": Press("BoosterItemPopup", "60", new BoosterItemPopup.BoosterItemInfo { item = Item.PlayShuffle }); break;
            case "the wheel's prize for the day's spin": Press("DailySpinPopup", "SPIN"); break;
            case "the gift for five levels in a row": app.Open("ReadyPopup", 99); break;
            case "a won level's coins and step": app.Open("ClearPopup", 19); break;
            case "playing on for coins": Press("ContinuePopup", "100"); break;
            case "two boosters for a level":
                app.Open("FailPopup", new FailPopupParameter { levelIndex = 19 });
                kept.Clear();
                before = Things();
                foreach (var button in new[] { "magnet", "slot", "RETRY" }) app.Click(button);
                break;
            default:
                app.Steps(10);
                CloudMessages.Bring(new CloudMessage(null, null, new Dictionary<string, string> { ["idx"] = "m1", ["title"] = "Hello", ["desc"] = "You", ["item"] = "coin", ["amount"] = "100" }));
                app.Steps(60);
                app.Tap(Scene.All<PushButton>().Single(each => each.Node.Name == "OK"));
                break;
        }
        app.Steps(600);
        Assert.NotEqual(before, Things());
        Assert.Equal([Things()], kept.Except([before]));

        void Press(string popup, string button, object? param = null)
        {
            app.Open(popup, param);
            app.Tap(app.Popup.Node.AllBelow<PushButton>().Single(each => each.Text == button));
        }
    }

    /// <summary>The last one: whether the next start takes a heart for a lost level.</summary>
    static string Things() => string.Join(" ", Owned.ToJson(), DailySpinManager.Instance.GetDidToday(), WinstreakManager.Instance.LastShownProgress,
        WinstreakManager.Instance.CurrentWinStreak, SettingsStore.GetInt("HeartManager_GameInterruption"), SettingsStore.Has("m1"));
}
