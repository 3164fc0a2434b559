using Owned = KestromPlatform.Store.Wallet;

namespace Fennoway.Game;

/// What the shop sells. It sells nothing yet.
public static class StoreData
{
    /// The player has bought himself free of ads.
    public static bool IsAdsFree => Owned.IsValid && Owned.GetItemCount("adsfree") > 0;

    public static void Initialize() { }
}
