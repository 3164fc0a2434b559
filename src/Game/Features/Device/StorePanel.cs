using Pexmora.Native;
using Utility;

namespace KestromPlatform.Store;

/// <summary>Stands in for the app store's own question, over everything that the game shows. No money changes hands.</summary>
sealed class StorePanel : DeviceSheet
{
    readonly Answer<Reason> answer = new();

    /// <summary>Why it was not bought, if so.</summary>
    public static async Task<Reason> AskAsync(ShopItem item)
    {
        var panel = Open<StorePanel>();
        panel.Show(item);
        IndicatorWithMessage.IsBehindQuestion = true;
        try { return await panel.answer.Task; }
        finally
        {
            panel.FadeAwayAsync().Forget();
            IndicatorWithMessage.IsBehindQuestion = false;
        }
    }

    void Show(ShopItem item) => Rise(634,
        Head(Kit.Art("kiosk", 1.75f, Shade.Near), "Test store", "It takes no real money.").At(0, -96),
        Kit.Field(568, 156).At(0, -252).Holds(
            Goods(item).At(88, 2, Side.Left),
            Kit.Bold(item.name ?? item.id, 40, room: 220, align: TextAlign.Left).At(178, 0, Side.Left),
            Kit.Bold(item.GetPriceString(), 42, room: 140, align: TextAlign.Right).At(-26, 0, Side.Right)),
        Kit.MainButton("Buy", () => answer.Set(Reason.None), Tone.Green, width: 576, height: 132, size: 58).At(0, -420),
        Kit.Row(568, 84, 16,
            Kit.Button("Cancel", Tone.Sky, OnEscape, 276, 84, 34),
            Kit.Button("Decline", Tone.Sky, () => answer.Set(Reason.PaymentDeclined), 276, 84, 34).Node.Add<CheatObject>()).At(0, -546));

    static Node Goods(ShopItem item)
    {
        var pack = StoreData.CoinItems.Select(coins => coins.shopItemId).ToList().IndexOf(item.id);
        return pack < 0 ? Kit.NoAds(1.15f) : Kit.CoinPile(pack, 0.92f);
    }

    public override void OnEscape() => answer.Set(Reason.UserCancelled);
}
