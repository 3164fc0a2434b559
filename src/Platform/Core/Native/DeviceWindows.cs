using KestromPlatform.Store;

namespace Pexmora.Native;

/// The questions of the device and of its store. The game draws them.
sealed class DeviceWindows
{
    public Func<PhoneListener, string, string, string, string, object?> Alert { get; set; } = (_, _, _, _, _) => null;
    public Action StorePage { get; set; } = () => { };
    public Func<ShopItem, Task<PurchaseOutput>> AskToPay { get; set; } = _ => Task.FromResult(new PurchaseOutput());
}
