using System.Globalization;
using KestromModule.CommonLog;
using Record;

namespace Popups;

/// <summary>Introduces a booster and gives three of it, or sells three to a player who has none left.</summary>
public sealed class BoosterItemPopup : BasePopupHandler
{
    /// <summary>Free: it has just become available.</summary>
    public sealed class BoosterItemInfo
    {
        public Item item;
        public bool isFree;
        /// <summary>For so many there is room, if it keeps karts.</summary>
        public int karts = 3;
    }

    const int PackSize = 3;

    BoosterItemInfo boosterItemInfo = new();
    Label titleText = null!, boosterNameText = null!, descriptionText = null!;
    Plaque boosterCountText = null!, isNew = null!;
    Image boosterImage = null!, rays = null!;
    PushButton okButton = null!, buyButton = null!;
    CoinStatusView coinStatusView = null!;

    public static Task AskAsync(BoosterItemInfo info) => PopupManager.ShowAsync(nameof(BoosterItemPopup), info);

    public static Node Build()
    {
        var root = Kit.Popup<BoosterItemPopup>("Unlock Booster", 740, popup =>
        [
            popup.coinStatusView = CoinStatusView.Build().At(218, 82),
            popup.rays = Kit.Rays(210, Color.Of("#FFD95A"), 0.59f).At(0, -258),
            Kit.RoundFace(1.72f).At(0, -252).Holds(popup.boosterImage = Kit.Icon("magnet", 2.79f, Tone.Yellow).At(0, 7)),
            popup.isNew = Kit.Tag("NEW!", Tone.Green, 34).At(92, -170),
            popup.boosterCountText = Kit.Tag($"x{PackSize}", Tone.Blue, 40).At(82, -334),
            popup.boosterNameText = Kit.Bold("", 46, room: 560).At(0, -408),
            popup.descriptionText = Kit.Text(""),
            popup.okButton = Kit.MainButton("OK").At(0, -610),
            popup.buyButton = Kit.BuyButton().At(0, -610),
        ]);
        var popup = root.Get<BoosterItemPopup>()!;
        popup.titleText = popup.TitleHolder.title;
        return root;
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        okButton.Clicked += OnClickOK;
        buyButton.Clicked += OnClickBuy;
        if (param is not BoosterItemInfo info) return;
        boosterItemInfo = info;
        if (info.isFree) Give(info.item);
        Show(info);
        SetTheme(PlayerInfo.HighestOpenedLevelIndex);
        CoverTitleBelow();
    }

    public override void OnDidLeave()
    {
        base.OnDidLeave();
        okButton.Clicked -= OnClickOK;
        buyButton.Clicked -= OnClickBuy;
    }

    static void Give(Item item)
    {
        SimpleSound.Play(SoundName.popup_unlock);
        VibrationHelper.PlayPreset(HapticPreset.MediumImpact);
        RewardManager.GainReward(RewardInfo.Of(item, PackSize), "initial");
    }

    void Show(BoosterItemInfo info)
    {
        var (name, isFree) = (LocalizationHelper.GetString(GetBoosterTitle(info.item)), info.isFree);
        titleText.Text = isFree ? LocalizationHelper.GetString("Unlock Booster") : name;
        boosterNameText.Text = name;
        boosterImage.Picture = Kit.Icon(BoosterInfo.Of(info.item).Sign, 1, Tone.Yellow).Picture;
        buyButton.Text = Wallet.GetItemPrice(info.item).ToString(CultureInfo.InvariantCulture);
        Describe(LocalizationHelper.GetString(GetBoosterDescription(info.item, info.karts)), isFree);
        rays.Node.Active = isNew.Node.Active = boosterNameText.Node.Active = okButton.Node.Active = isFree;
        coinStatusView.Node.Active = boosterCountText.Node.Active = buyButton.Node.Active = !isFree;
    }

    /// <summary>Below a name there is room for one line, else for two short ones.</summary>
    void Describe(string text, bool isBelowName)
    {
        descriptionText.Text = text;
        (descriptionText.Wraps, descriptionText.Shrinks) = (!isBelowName, isBelowName);
        descriptionText.Size = isBelowName ? 34 : 36;
        descriptionText.Node.Extent = new System.Numerics.Vector2(isBelowName ? 560 : 300, 0);
        descriptionText.At(0, isBelowName ? -470 : -440);
    }

    public void OnClickOK() => OnClickClose();

    public void OnClickBuy() => BuyAsync(boosterItemInfo.item).Forget();

    async Task BuyAsync(Item item)
    {
        ButtonFeedback.Play();
        var price = Wallet.GetItemPrice(item);
        if (Wallet.GetItemCount(Item.Coin) < price)
        {
            await ShopPopup.AskAsync();
            if (IsAlive) coinStatusView.RefreshImmediate();
            return;
        }
        SimpleSound.Play(SoundName.coin_use);
        SettingsStore.Together(() =>
        {
            Wallet.Use(Item.Coin, price);
            Wallet.Gain(item, PackSize);
        });
        TobrinLogger.ExchangeLog("shop_booster", Item.Coin.ToId(), price, item.ToId(), PackSize);
        CoinStatusView.RefreshAll();
        PopupManager.Close();
    }

    public static string GetBoosterTitle(Item item) => BoosterInfo.Of(item).Title;

    public static string GetBoosterDescription(Item item, int karts = 3) => (item, karts) switch
    {
        (Item.PlayReturn, 1) => "Keep 1 kart",
        (Item.PlayReturn, 2) => "Keep 2 karts",
        _ => BoosterInfo.Of(item).Text,
    };
}
