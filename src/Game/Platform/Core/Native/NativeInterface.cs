using Pexmora.Native;

namespace Pexmora;

/// The one way to the device: its country, its ids, the app's own name and version, alerts.
public static class NativeInterface
{
    sealed class State
    {
        public readonly NativeInterfaceBase impl = new AndroidExt();
        public string? LocaleID;
    }

    static State My => Run.Get<State>();
    static NativeInterfaceBase impl => My.impl;

    public static string GetCurrentLocaleID() => string.IsNullOrEmpty(My.LocaleID) ? My.LocaleID = impl.GetCurrentLocaleID() : My.LocaleID;
    public static string GetBundleVersion() => impl.GetBundleVersion();
    public static string GetBundleIdentifier() => impl.GetBundleIdentifier();
    public static string VendorIdentifier() => impl.VendorIdentifier();
    public static string AdvertiserIdentifier() => impl.AdvertiserIdentifier() is var id && id != "empty" ? id : Profile.UUID;
    public static float GetUsedMemoryByMegabytes() => impl.GetUsedMemoryByMegabytes();

    public static void SystemAlert(string title, string message, string positiveButton, string? negativeButton, Action<bool>? callback)
    {
        Platform.SetRecoverPoint("alert");
        impl.SystemAlert(title, message, positiveButton, negativeButton, callback);
    }
}
