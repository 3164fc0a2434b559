namespace KestromPlatform.Store;

/// <summary>That store sells a subscription as a parent with children: the parent is offered, its only child is paid for.</summary>
public static class AmazonStoreSupport
{
    public static ShopItem? GetChildShopItem(string parentProductID, string? childProductID = null)
    {
        if (FindChild(parentProductID, childProductID, out var ids) is { } child) return TobrinInstance.Instance?.GetShopItemByProductID(child);
        throw new InvalidOperationException($"There is not one child id corresponding to the parent id({parentProductID}), "
            + $"so it is not possible to specify which child product to pay for.\nchildProductIDs: {ids}");
    }

    public static void UpdateServerPrice(ShopItem parent, IStoreController controller, bool useSymbol, string? childProductID = null)
    {
        if (FindChild(parent.productId, childProductID, out var ids) is not { } child)
        {
            Debugger.Warning($"There is not one child id corresponding to the parent id({parent.productId}), "
                + "so it is not possible to specify which child price to use for UpdateServerPrice.\n"
                + $"The parent id({parent.productId})'s server price will set to 0\nchildProductIDs: {ids}");
            return;
        }
        parent.SetServerPrice(IAPHelper.PriceText(controller.products.First(product => product.storeSpecificId == child), useSymbol));
    }

    static string? FindChild(string? parentProductID, string? childProductID, out string ids)
    {
        ids = "";
        if (!string.IsNullOrEmpty(childProductID)) return childProductID;
        var children = TobrinInstance.Instance?.GetChildProductIDs(parentProductID) ?? [];
        ids = string.Join(',', children);
        return children is [var only] ? only : null;
    }
}
