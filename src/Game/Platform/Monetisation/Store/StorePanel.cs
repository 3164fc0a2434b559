using KestromModule.Core;

namespace KestromPlatform.Store;

/// Stands in for the app store's own question, over everything that the game shows. No money changes hands.
sealed class StorePanel : Component, IEscapeListener
{
    const int Order = 32000;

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
        var panel = new Node(nameof(StorePanel)).Fill().Add<StorePanel>();
        panel.Node.Add<Canvas>(canvas => canvas.Order = Order);
        Kit.Cover(panel, "Curtain", Color.Black.Fade(0.5f));
        panel.Holds(Kit.Plate(640, 470, Tone.Cream, 40, 10, Shade.Panel).Holds(
            Kit.Bold("Test store", 30, Kit.Soft).At(0, 176),
            Kit.Bold(item.name ?? item.id, 46, room: 560).At(0, 116),
            Kit.Bold(item.GetPriceString(), 38, room: 560).At(0, 54),
            Kit.Button("Buy", Tone.Green, panel.Buy, 540, 104).At(0, -50),
            Kit.Button("Cancel", Tone.Sky, panel.OnEscape, 262, 88).At(-139, -166),
            Kit.Button("Decline", Tone.Sky, () => panel.Refuse(Reason.PaymentDeclined), 262, 88).At(139, -166)));
        panel.Node.SetParent(Scene.Kept.Root, keepPlace: false);
        return panel;
    }

    protected override void WhenEnabled() => EscapeButtonHandler.Instance.PushListener(this);
    protected override void WhenDisabled() => EscapeButtonHandler.Instance.Remove(this);

    public void OnEscape() => Refuse(Reason.UserCancelled);

    void Buy() => answer.Set(new PurchaseOutput { ok = true, transactionId = $"{Guid.NewGuid()}" });
    void Refuse(Reason reason) => answer.Set(new PurchaseOutput { reason = reason, detailReason = $"{reason}" });
}
