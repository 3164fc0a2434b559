using KestromPlatform.Core;

namespace KestromPlatform.Store;

/// <summary>What has to hold before the store is asked. What does not throws the name of its `Reason`.</summary>
public static class IapValidator
{
    public static bool IsInitialized => Tobrin.InitState == InitStateType.Initialized;
    public static bool IsStoreTypeWhichCanRestore => ApplicationUtil.IsGoogleStore || ApplicationUtil.IsAppleStore || ApplicationUtil.IsWindowsStore;

    public static bool IsValidProductId(string productId)
    {
        Debugger.Assert(!string.IsNullOrEmpty(productId), "IapValidator.IsValidProductId productId instance is null or empty");
        return TobrinInstance.Instance?.GetShopItemByProductID(productId) != null;
    }

    public static bool IsValidShopItemId(string id)
    {
        Debugger.Assert(!string.IsNullOrEmpty(id), "IapValidator.IsValidShopItemId id instance is null or empty");
        return TobrinInstance.Instance?.GetShopItemByID(id) != null;
    }

    public static void ValidateInternetReachability() => Need(Device.Info.Reach != Reach.None, Reason.NetworkNotReachable);

    public static void ValidateInitialization()
    {
        ValidateInternetReachability();
        Need(Tobrin.InitState != InitStateType.Initializing, Reason.AlreadyOnProcess);
        Need(!IsInitialized, Reason.AlreadyInitialized);
    }

    public static void ValidatePurchase(string productId, IStoreController? controller)
    {
        ValidateInternetReachability();
        Need(IsInitialized, Reason.Uninitialized);
        Need(!Tobrin.IsPurchasing, Reason.AlreadyOnProcess);
        Need(IsValidProductId(productId), Reason.InvalidProductId);
        var id = TobrinInstance.Instance!.GetShopItemByProductID(productId)!.id;
        Need(IsValidShopItemId(id), Reason.InvalidId);
        Need(IAPHelper.IsDummyIAP || controller?.products.Any(product => product.id == id) == true, Reason.NullProduct);
    }

    public static void ValidateRestore()
    {
        ValidateInternetReachability();
        Need(IsInitialized, Reason.Uninitialized);
        Need(IsStoreTypeWhichCanRestore, Reason.UnsupportedStoreType);
    }

    static void Need(bool condition, Reason otherwise)
    {
        if (!condition) throw new InvalidOperationException($"{otherwise}");
    }
}
