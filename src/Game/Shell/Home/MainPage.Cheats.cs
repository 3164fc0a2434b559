using HeartSystem;
using KestromModule.CheatPad;
using KestromModule.DataSetManager;
using Pexmora.Promotion;
using Popups;
using Record;
using Tessaro;

namespace Pages;

// For who tests the game.
public sealed partial class MainPage
{
    PushButton cheatButton = null!;
    TextInput cheatInputField = null!;
    DropDown dataSetDropdown = null!;

    protected override void WhenStarted()
    {
        if (!Define.IsTesting) return;
        cheatButton.Clicked += CheatLevel;
        var sets = DataSetManager.Postfixes.ToList();
        dataSetDropdown.Options.Clear();
        dataSetDropdown.Options.AddRange(sets);
        dataSetDropdown.Value = sets.IndexOf(DataSetManager.GetPostfix());
        dataSetDropdown.ShowCaption();
        dataSetDropdown.Changed += ChooseDataSet;
    }

    static void ChooseDataSet(int option)
    {
        var sets = DataSetManager.DataSetHandler.dataSets;
        if (option < sets.Count)
        {
            DataSetManager.ManualPostfix = sets[Math.Max(option, 0)].postfix;
            return;
        }
        SettingsStore.SetString(DataSetManager.ManualSetKey, "");
        DataSetManager.CalculateDataSet();
    }

    void SetCheatLevelText() => cheatInputField.Text = $"{NextLevelIndex + 1}";

    /// <summary>Everything below the number that was typed counts as cleared, and that level, too.</summary>
    void CheatLevel()
    {
        _ = int.TryParse(cheatInputField.Text, out var number);
        if (number >= LevelLoader.LevelSettings?.maxLevel) return;
        PlayerInfo.HighestClearedLevelIndex = number - 1;
        SetCheatLevelText();
        var coins = ClearBonus.Of(number - 1);
        Wallet.Gain(Item.Coin, coins);
        PlayRewardCoinItem(coins);
        PlayNextLevelAnimation(NextTheme).Forget();
        levelMap.OnLeave();
        levelMap.OnEnter().Forget();
        SetActiveBanners();
    }

    [Cheat("Reset FirstItem History")]
    public void CheatResetFirstItemHistory()
    {
        Wallet.DeleteFirstItemHistory();
        Log.Plain("다음 세션때 첫 아이템을 다시 지급합니다.");
    }

    [Cheat("Coin +1000")]
    public void CheatAddCoin1000()
    {
        Wallet.Gain(Item.Coin, 1000);
        coinStatusView.Refresh();
    }

    [Cheat("Coin -1000")]
    public void CheatDiminishCoin1000()
    {
        Wallet.Use(Item.Coin, 1000);
        coinStatusView.Refresh();
    }

    [Cheat("Heart +1")]
    public void CheatAddHeart1() => Wallet.Gain(Item.Heart, 1);

    [Cheat("Heart -1")]
    public void CheatDiminishHeart1() => HeartManager.Instance.UseHeart(1);

    [Cheat("Infinite Heart +30")]
    public void CheatAddInfiniteHeart30() => HeartManager.Instance.AddInfiniteHeartTime(30);

    [Cheat("Infinite Heart -30")]
    public void CheatDiminishInfiniteHeart30() => HeartManager.Instance.AddInfiniteHeartTime(-30);

    [Cheat("ReadyBooster +1")]
    public void CheatAddReadyBooster1() => Gain(BoosterInfo.Ready);

    [Cheat("ReadyBooster -1")]
    public void CheatRemoveReadyBooster1() => Lose(BoosterInfo.Ready);

    [Cheat("IngameBooster +1")]
    public void CheatAddIngameBooster1() => Gain(BoosterInfo.Play);

    [Cheat("IngameBooster -1")]
    public void CheatRemoveIngameBooster1() => Lose(BoosterInfo.Play);

    [Cheat("AdsFree Reset")]
    public void ResetAdsFree()
    {
        Owned.Use(StoreData.AdsFree, 1);
        Owned.Save();
        KestromPlatform.Store.TestStore.Forget(StoreData.AdsFree);
        AdManager.Instance?.Run();
        HideBannerAsync().Forget();
        SetActiveBanners();
    }

    [Cheat("DailySpin Reset")]
    public void ResetDailySpin()
    {
        DailySpinManager.Instance.SetDidToday(false);
        DailySpinManager.Instance.SendRedraw();
    }

    [Cheat("HavingFun Reset")]
    public void ResetHavingFun() => BasePopupHandler.SetHaveEverSeen(nameof(HavingFunPopup), false);

    static void Gain(IEnumerable<BoosterInfo> boosters)
    {
        foreach (var booster in boosters) Wallet.Gain(booster.Item, 1);
    }

    static void Lose(IEnumerable<BoosterInfo> boosters)
    {
        foreach (var booster in boosters)
            if (Wallet.GetItemCount(booster.Item) > 0) Wallet.Use(booster.Item, 1);
    }
}
