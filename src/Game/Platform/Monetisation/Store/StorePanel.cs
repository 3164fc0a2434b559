using Pexmora.Native;

namespace KestromPlatform.Store;

/// Stands in for the app store's own question, over everything that the game shows. No money changes hands.
sealed class StorePanel : DevicePanel
{
    readonly Answer<PurchaseOutput> answer = new();

    public static async Task<PurchaseOutput> AskAsync(ShopItem item)
    {
        var panel = Show(item);
        try
        {
            return await panel.answer.Task;
        }
        finally
        {
            panel.Node.Destroy();
        }
    }

    static StorePanel Show(ShopItem item)
    {
        var panel = Open<StorePanel>();
        panel.Holds(Kit.Plate(640, 470, Tone.Cream, 40, 10, Shade.Panel).Holds(
            Kit.Bold("Test store", 30, Kit.Soft).At(0, 176),
            Kit.Bold(item.name ?? item.id, 46, room: 560).At(0, 116),
            Kit.Bold(item.GetPriceString(), 38, room: 560).At(0, 54),
            Kit.Button("Buy", Tone.Green, panel.Buy, 540, 104).At(0, -50),
            Kit.Button("Cancel", Tone.Sky, panel.OnEscape, 262, 88).At(-139, -166),
            Kit.Button("Decline", Tone.Sky, () => panel.Refuse(Reason.PaymentDeclined), 262, 88).At(139, -166)));
        return panel;
    }

    public override void OnEscape() => Refuse(Reason.UserCancelled);

    void Buy() => answer.Set(new PurchaseOutput { ok = true, transactionId = $"{Guid.NewGuid()}" });
    void Refuse(Reason reason) => answer.Set(new PurchaseOutput { reason = reason, detailReason = $"{reason}" });
}
