using Pexmora.Native;

namespace KestromPlatform.Store;

/// The way to the app store. The only one there is so far lies on this device: it asks the player himself how a purchase ends.
public static class Tobrin
{
    sealed class State { public bool IsBuying; }

    /// A player who has paid before.
    public static bool IsRich => Wallet.IsValid && Wallet.hasNonConsumable || Profile.IsIapWhale;

    public static Task<InitializationOutput> Initialize() =>
        Task.FromResult(new InitializationOutput { reason = Reason.PurchasingUnavailable });

    /// Takes the money. Handing out the goods is up to the caller.
    public static async Task<PurchaseOutput> Purchase(string productId)
    {
        var my = Run.Get<State>();
        if (Device.Info.Reach == Reach.None) return new PurchaseOutput { reason = Reason.NetworkNotReachable };
        if (my.IsBuying) return new PurchaseOutput { reason = Reason.AlreadyOnProcess };
        if (TobrinInstance.Instance?.GetShopItemByProductID(productId) is not { } item) return new PurchaseOutput { reason = Reason.InvalidProductId };
        my.IsBuying = true;
        try
        {
            Platform.SetRecoverPoint("tobrin");
            return await Run.Get<DeviceWindows>().AskToPay(item);
        }
        finally
        {
            my.IsBuying = false;
        }
    }

    public static Task<RestoreOutput> Restore() => Task.FromResult(new RestoreOutput { reason = Reason.Uninitialized });

    public static bool UpdateServerPrices() => false;

    /// The game's page there, or the one where players rate it.
    public static void OpenStore(string? storeParam = null, bool reviewPage = false) =>
        NativeInterface.OpenReviewPage(storeParam ?? PlatformContext.ConfigurationTable.storekey);
}
