namespace KestromPlatform.Store;

// What is paid by an action in the game describes that action in its product id.
public sealed partial class ShopItem
{
    const string NoAction = "buy";

    public string GetBuyButtonName()
    {
        if (!IsActionPrice) return NoAction;
        return Two('@', productId) is var (button, _) ? button : Malformed();
    }

    public string GetActionTarget()
    {
        if (!IsActionPrice) return NoAction;
        return Two('@', productId) is var (_, call) && Two('.', call) is var (target, _) ? target : Malformed();
    }

    public string GetActionMethod()
    {
        if (!IsActionPrice) return NoAction;
        return Two('.', productId) is var (_, method) ? method : Malformed();
    }

    static (string, string)? Two(char separator, string? text) => text?.Split(separator) is [var first, var second] ? (first, second) : null;

    string Malformed()
    {
        Log.Error($"Action ShopItem \"{id}\" PriceID is mal formrmed \n Valid Format : [ButtonName]@[GameObjectName].[MessageToSend]");
        return "";
    }
}
