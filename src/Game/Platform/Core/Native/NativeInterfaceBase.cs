namespace Pexmora.Native;

/// What the game can ask of a device, with a harmless answer to everything.
public abstract class NativeInterfaceBase
{
    /// The country, "DE", or the language where there is no country.
    public virtual string GetCurrentLocaleID() => "KR";
    public virtual string GetBundleVersion() => Device.Info.AppVersion;
    public virtual string GetBundleIdentifier() => Device.Info.AppId;
    public virtual string VendorIdentifier() => "empty";
    public virtual string AdvertiserIdentifier() => "empty";
    public virtual float GetUsedMemoryByMegabytes() => 0;
    /// The callback is not called where there are no alerts.
    public virtual void SystemAlert(string title, string message, string positiveButton, string? negativeButton, Action<bool>? callback) =>
        Log.Plain($"SystemAlert {title} Fail : Not Impl.");
}
