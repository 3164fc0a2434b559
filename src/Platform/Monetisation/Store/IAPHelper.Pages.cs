using KestromModule.ConfigurationSystem;
using KestromPlatform.Core;

namespace KestromPlatform.Store;

// Pages of the app store, each opened by the address that it has on its device.
public sealed partial class IAPHelper
{
    static string StoreKey => PlatformContext.ConfigurationTable.storekey;

    /// <summary>The game's page there, or the one where players rate it.</summary>
    public static void OpenStore(string? storeParam = null, bool reviewPage = false)
    {
        Debugger.Log("IAPHelper.OpenStore");
        if (IsDummyIAP) NativeInterface.ShowAlert("OpenStore", storeParam ?? StoreKey, "OK", null);
        else Open(PageOf(storeParam, reviewPage));
    }

    public static void SearchStore(string keyword)
    {
        Debugger.Assert(!string.IsNullOrEmpty(keyword), "IAPHelper.SearchStore - keywork is null");
        if (string.IsNullOrEmpty(keyword)) return;
        Debugger.Log("IAPHelper.SearchStore: " + keyword);
        var term = Uri.EscapeDataString(keyword);
        if (IsDummyIAP) NativeInterface.ShowAlert("SearchStore", keyword, "OK", null);
        else if (ApplicationUtil.IsGoogleStore) Open("market://search?c=apps&q=" + term);
        else if (ApplicationUtil.IsAppleStore) Open(OfApple("AppleSearchHost", "itms-apps", "/WebObjects/MZSearch.woa/wa/search?media=software&submit=media&term=" + term));
    }

    static string? PageOf(string? storeParam, bool reviewPage)
    {
        if (ApplicationUtil.IsRuntimeGoogleStore) return "market://details?id=" + (storeParam ?? Device.Info.AppId);
        if (ApplicationUtil.IsRuntimeAmazonStore) return "amzn://apps/android?p=" + Device.Info.AppId;
        if (ApplicationUtil.IsRuntimeWindowsStore) return $"ms-windows-store://{(reviewPage ? "review" : "pdp")}/?ProductId={StoreKey}";
        if (ApplicationUtil.IsRuntimeAppleStore)
            return OfApple("AppleStoreHost", "https", $"/app/id{storeParam ?? StoreKey}?mt=8{(reviewPage ? "&action=write-review" : "")}");
        return null;
    }

    /// <summary>None while the configuration does not name the host.</summary>
    static string? OfApple(string hostKey, string scheme, string path) =>
        Configuration.Get(hostKey, "") is { Length: > 0 } host ? $"{scheme}://{host}{path}" : null;

    static void Open(string? url)
    {
        if (url != null) NativeInterface.OpenURL(url);
        Platform.SetRecoverPoint("tobrin");
    }
}
