using System.Globalization;
using System.Text.RegularExpressions;
using KestromPlatform.Core;

namespace KestromPlatform.Store;

// Brings the store's prices into the catalogue.
public sealed partial class IAPHelper
{
    /// <summary>Currencies whose sign everybody knows.</summary>
    static readonly HashSet<string> symbolSupportIsoTable =
        ["USD", "CAD", "AUD", "JPY", "EUR", "GBP", "KRW", "RUB", "BRL", "MXN", "CNY", "TWD", "HKD", "INR", "EGP", "TRY"];

    [GeneratedRegex(@"[^A-Z0-9.,\s+]")]
    private static partial Regex Signs { get; }

    public bool UpdateServerPrices() => storeController != null && UpdateServerPrices(storeController);

    /// <summary>False when something failed; the prices before that stay.</summary>
    public static bool UpdateServerPrices(IStoreController controller)
    {
        try
        {
            foreach (var product in controller.products) UpdateServerPrice(product, controller);
            return true;
        }
        catch (Exception e)
        {
            Debugger.Verbose("IAPHelper.UpdateServerPrices::exception.Message: " + e.Message);
            return false;
        }
    }

    /// <summary>"₩1,500", but "IDR 15000".</summary>
    internal static string PriceText(StoreProduct product, bool useSymbol) =>
        useSymbol ? product.localizedPriceString : $"{product.isoCurrencyCode} {product.localizedPrice.ToString(CultureInfo.CurrentCulture)}";

    static void UpdateServerPrice(StoreProduct product, IStoreController controller)
    {
        var item = TobrinInstance.Instance?.GetShopItemByID(product.id) ?? throw new InvalidOperationException("There is no shop item " + product.id);
        var useSymbol = symbolSupportIsoTable.Contains(product.isoCurrencyCode);
        item.SetServerPrice(PriceText(product, useSymbol));
        if (ApplicationUtil.IsRuntimeWindowsStore && product.localizedPrice == 0 && !useSymbol)
            item.SetServerPrice($"{product.isoCurrencyCode} {Signs.Replace(product.localizedPriceString.Trim(), "")}");
        else if (ApplicationUtil.IsRuntimeAmazonStore && item.productType == ProductType.Subscription)
            AmazonStoreSupport.UpdateServerPrice(item, controller, useSymbol);
    }
}
