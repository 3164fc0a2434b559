using KestromModule.Core;
using KestromModule.Localization;
using KestromModule.Ombrel;
using Record;

namespace Fennoway.Tests.Game;

public sealed class ShopTests
{
    static int Coins => Wallet.GetItemCount(Item.Coin);

    static PopupTable InShop(string? dataFolder = null)
    {
        var app = new PopupTable(dataFolder);
        app.Open("ShopPopup");
        return app;
    }

    /// <summary>The store asks on a panel of its own, over the game.</summary>
    static void Buy(PopupTable app, string price, string choice = "Buy")
    {
        app.Tap(Button(app.Popup.Node, price));
        // A second press at once answers nothing.
        app.Tap(Button(Scene.Kept.Root, "Buy"));
        app.Steps(20);
        app.Tap(Button(Scene.Kept.Root, choice));
        app.Until(() => !PopupManager.IsChanging);
    }

    static PushButton Button(Node root, string text) => root.AllBelow<PushButton>().First(button => button.Text == text);

    [Theory]
    [InlineData("Cancel", "BuyFailPopup")]
    [InlineData("Decline", "BuyFailPopup")]
    [InlineData("Buy", "BuySuccessPopup")]
    public void Coins_come_only_when_the_store_has_sold_them(string choice, string popup)
    {
        using var app = InShop();
        // Only who tests the game can decline in the store's name.
        if (choice == "Decline") Profile.SetUserLv(Profile.DEFAULT_USER_LV | Profile.ENABLE_CHEAT);
        var before = Coins;
        Buy(app, "$ 7.99", choice);
        Assert.Equal(popup, PopupManager.CurrentPopup!.GetName());
        Assert.Equal(before, Coins);

        app.Click("OK");
        var isBought = choice == "Buy";
        app.Until(() => SettingsStore.Has("STORE_ITEM_BUY_DATETIME_coin750") == isBought);
        Assert.Equal((before + (isBought ? 750 : 0), isBought), (Coins, StoreData.IsRich));
    }

    [Fact]
    public void What_comes_late_while_another_purchase_is_celebrated_brings_that_one_only_once()
    {
        using var app = InShop();
        app.Await(StoreSystem.StartDeliveriesAsync());
        var before = Coins;
        Buy(app, "$ 7.99");
        app.Await(StoreSystem.StartDeliveriesAsync());
        Assert.Equal(before + 750, Coins);
        app.Click("OK");
        app.Steps(60);
        Assert.Equal(before + 750, Coins);
    }

    [Theory]
    [InlineData(Language.English, "Loading...")]
    [InlineData(Language.Korean, "불러오는 중...")]
    public void Nothing_turns_behind_the_stores_question_and_the_wait_after_it_is_told(Language language, string text)
    {
        using var app = InShop();
        LocalizationHelper.ChangeLanguage(language);
        bool IsTold() => Scene.Kept.Root.AllBelow<Label>().Any(label => label.Text == text);
        app.Tap(Button(app.Popup.Node, "$ 7.99"));
        app.Steps(60);
        Assert.Equal((true, false), (ScreenLock.IsLock, IsTold()));
        IndicatorWithMessage.IsBehindQuestion = false;
        Assert.True(IsTold());
    }

    [Fact]
    public void Offline_nothing_is_sold_and_the_player_hears_why()
    {
        using var app = InShop();
        Device.Info = Device.Info with { Reach = Reach.None };
        app.Click("$ 7.99");
        Assert.Equal("NoConnectionPopup", PopupManager.CurrentPopup!.GetName());
        Assert.Contains(app.Popup.Node.AllBelow<Label>(), label => label.Text == "Purchase Failed");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_game_without_ads_leaves_the_list_whether_it_is_bought_or_restored(bool isBought)
    {
        using var app = InShop();
        if (isBought)
        {
            Buy(app, "$ 4.99");
            app.Click("OK");
        }
        else Owned.Gain("adsfree", 1, "restore");
        app.Until(() => StoreData.IsAdsFree);
        Assert.Equal(
            ["coin150", "coin750", "coin1500", "coin4000", "coin8000", "coin16000"],
            app.Popup.Node.AllBelow<StoreItem>().Where(item => item.Node.Active).Select(item => item.Node.Name));
    }

    [Fact]
    public void Each_pack_pays_the_coins_that_it_is_named_for()
    {
        using var app = InShop();
        Assert.All(StoreData.ShopItems.Values.Where(item => item.consumable), pack => Assert.Equal(pack.id, $"coin{pack.rewards.Single().count}"));
    }

    /// <summary>The whole of it as a player does it, and what a program that is killed in any of its frames would leave behind.</summary>
    [Theory]
    [InlineData("$ 7.99", 750, false)]
    [InlineData("$ 4.99", 0, true)]
    public void What_was_paid_for_comes_exactly_once_wherever_the_game_is_killed(string price, int coins, bool isAdsFree)
    {
        using var folder = new TestFolder();
        var kills = new Dictionary<string, TestFolder>();
        int before;
        using (var app = InShop(folder.Path))
        {
            before = Coins;
            app.Tap(Button(app.Popup.Node, price));
            app.Steps(20);
            SettingsStore.Save();
            kills.Clear();
            app.Tap(Button(Scene.Kept.Root, "Buy"));
            app.Until(() => Kill() && PopupManager.CurrentPopup?.GetName() == "BuySuccessPopup" && !PopupManager.IsChanging);
            app.Tap(Button(app.Popup.Node, "OK"));
            app.Until(() => Kill() && (Coins > before || StoreData.IsAdsFree));
            app.Steps(30);
            Kill();
        }
        Assert.InRange(kills.Count, 2, 20);
        foreach (var kill in kills.Values)
        {
            for (var start = 0; start < 2; start++)
            {
                using var app = new TestApp(kill.Path, Scenes.Boot);
                app.Until(() => Director.IsDirectorInitialized);
                app.Steps(30);
                Assert.Equal((before + coins, isAdsFree ? 1 : 0), (Coins, Owned.GetItemCount("adsfree")));
            }
            kill.Dispose();
        }

        bool Kill()
        {
            var files = Directory.GetFiles(folder.Path).Order().Select(file => File.ReadAllText(file));
            kills.TryAdd(string.Concat(files), folder.Snapshot());
            return true;
        }
    }
}
