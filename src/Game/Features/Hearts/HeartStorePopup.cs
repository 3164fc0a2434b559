using System.Globalization;
using HeartSystem;
using KestromModule.CommonLog;
using KestromPlatform.Promotion.Guidelines;
using Pexmora.Promotion;
using Record;
using Utility.Log;

namespace Popups;

/// <summary>Tells when the next heart comes, and offers more: all that are missing for coins, or one for a video.</summary>
public sealed class HeartStorePopup : BasePopupHandler
{
    /// <summary>In coins, for each missing heart.</summary>
    const int HeartPrice = 15;
    /// <summary>With the offers, and when there is nothing to offer.</summary>
    const float Height = 776, HeightWithoutOffers = 470;

    PushButton refillButton = null!, watchAdButton = null!;
    Plaque hearts = null!;
    Label messageText = null!, remainTimerText = null!;
    CoinStatusView coinStatusView = null!;
    int initialHeartCount;
    bool initialInfinityHeart;

    static HeartManager Hearts => HeartManager.Instance;
    static int MissingHearts => Hearts.GetMaxHeartCount() - Hearts.GetCurrentHeartCount();
    static int RefillPrice => MissingHearts * HeartPrice;
    static bool CanGetMore => !Hearts.IsInfiniteHeart() && !Hearts.IsFull();

    public static Task AskAsync() => PopupManager.ShowAsync(nameof(HeartStorePopup));

    public static Node Build()
    {
        var left = Kit.TimeLeft();
        return Kit.Popup<HeartStorePopup>("Hearts", Height, popup =>
        {
            popup.remainTimerText = left.Label;
            return
            [
                popup.coinStatusView = CoinStatusView.Build().At(218, 82),
                popup.hearts = Kit.HeartWithCount("", 2.7f).At(0, -224),
                popup.messageText = Kit.Text("", 36, room: 270, align: TextAlign.Right).At(-2, -372),
                left.At(126, -374),
                Kit.Row(568, 204, 16,
                    popup.refillButton = Kit.CoinOffer("REFILL", popup.OnClickRefill),
                    popup.watchAdButton = Kit.VideoOffer("+1 heart", popup.OnClickWatchAd)).At(0, -590),
            ];
        });
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        refillButton.Node.Active = false;
        Redraw();
    }

    void Redraw()
    {
        (initialHeartCount, initialInfinityHeart) = (Hearts.GetCurrentHeartCount(), Hearts.IsInfiniteHeart());
        hearts.Ground.Picture = Picture.Art(initialInfinityHeart ? "heart-unlimited" : "heart");
        hearts.Text = initialInfinityHeart ? "" : initialHeartCount.ToString(CultureInfo.InvariantCulture);
        refillButton.Text = $"{RefillPrice}";
        SetButton();
        ShowTime();
    }

    void SetButton()
    {
        // Also when unlimited hearts end while the popup is open.
        if (CanGetMore && !refillButton.Node.Active) LogHelper.CreateChanceLoggerIfNotExist(ChanceLog.Life, How.NONE);
        refillButton.Node.Active = watchAdButton.Node.Active = CanGetMore;
        Node.Below<PopupPanel>()!.Height = CanGetMore ? Height : HeightWithoutOffers;
        CoverTitleBelow();
    }

    /// <summary>A heart that comes while the popup is open changes the price too. What closes keeps its size.</summary>
    protected override void EachFrame()
    {
        if (PopupManager.CurrentPopup != this) return;
        ShowTime();
        if (Hearts.GetCurrentHeartCount() != initialHeartCount || Hearts.IsInfiniteHeart() != initialInfinityHeart) Redraw();
    }

    void ShowTime()
    {
        var isInfinite = Hearts.IsInfiniteHeart();
        messageText.Text = LocalizationHelper.GetString(isInfinite ? "Unlimited Life :" : "Next life in :");
        var time = isInfinite ? InfiniteTime() : Hearts.IsFull() ? LocalizationHelper.GetString("Full!") : TimeToNext();
        if (remainTimerText.Text == time) return;
        remainTimerText.Text = time;
        // The bar behind it counts, too.
        IHome.Current?.HeartStatus.Refresh();
    }

    static string InfiniteTime() => Hearts.GetInfiniteHeartTimer() is { } timer ? HeartStatusView.TimeText(timer) : "";
    static string TimeToNext() => Hearts.GetHeartTimer() is { } timer ? HeartStatusView.TimeText(timer) : "00:00";

    public void OnClickRefill()
    {
        ButtonFeedback.Play();
        LogHelper.ChanceClassification(ChanceLog.Life, Classification.USECOIN, ChanceLog.Full);
        TryBuyHeart(RefillPrice, () =>
        {
            LogHelper.EndChanceProcessIfExist(ChanceLog.Life, ChanceLog.Success);
            var missing = MissingHearts;
            Hearts.SetMaxHeart("buy_heart");
            CloseWith(missing);
        }).Forget();
    }

    async Task TryBuyHeart(int price, Action callback)
    {
        if (Wallet.GetItemCount(Item.Coin) < price)
        {
            await ShopPopup.AskAsync();
            if (IsAlive) coinStatusView.RefreshImmediate();
            return;
        }
        SettingsStore.Together(() => Pay(price, callback));
    }

    static void Pay(int price, Action callback)
    {
        Wallet.Use(Item.Coin, price);
        CoinStatusView.RefreshAll();
        TobrinLogger.ExchangeLog(ChanceLog.Life, Item.Coin.ToId(), price, Item.Heart.ToId(), MissingHearts);
        SimpleSound.Play(SoundName.coin_use);
        callback();
    }

    public void OnClickWatchAd()
    {
        ButtonFeedback.Play();
        LogHelper.ChanceClassification(ChanceLog.Life, Classification.REWARD, ChanceLog.WatchAd);
        RewardVideoAds.ShowVideoAd(nameof(HeartStorePopup), OnVideoClosed);
    }

    void OnVideoClosed(Video.Result result)
    {
        VideoShowFailHandleGuide.RecordVideoShowResult(result, ContinueVideoGuide.ChanceInfoZone);
        if (result != Video.Result.COMPLETE_SHOW)
        {
            LogHelper.EndChanceProcessIfExist(ChanceLog.Life, $"{result}");
            RewardVideoAds.TellWhyNot(result);
            return;
        }
        Hearts.AddHeart(1, ChanceLog.Life);
        LogHelper.EndChanceProcessIfExist(ChanceLog.Life, ChanceLog.Success);
        TobrinLogger.InventoryLog(TobrinStatus.EARN_AD, ChanceLog.Life, Item.Heart.ToId(), 1);
        CloseWith(1);
    }

    /// <summary>The new hearts leave the one that is shown here.</summary>
    void CloseWith(int newHearts)
    {
        IHome.Current?.PlayHearts(newHearts, hearts.Node.Position);
        PopupManager.CloseByName(nameof(HeartStorePopup));
    }
}
