using System.Security.Cryptography;
using System.Text;
using KestromPlatform.Core;

namespace Pexmora.Native;

/// The device as an Android phone, asked through the phone's own classes and the maker's plugin.
public sealed class AndroidExt : NativeInterfaceBase
{
    const string DeviceIdKey = "DeviceUniqueId";
    const string NoId = "empty";

    public override string GetCurrentLocaleID()
    {
        if (!ApplicationUtil.IsRuntimeAndroid) return base.GetCurrentLocaleID();
        var locale = Phone.Class("java.util.Locale").Call<PhoneObject>("getDefault");
        return locale.Call<string>("getCountry") is { Length: > 0 } country ? country : locale.Call<string>("getLanguage");
    }

    /// Always the same for one device: 32 hexadecimal digits.
    public override string VendorIdentifier() => Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(StaticAdvertiserIdentifier())));

    public override float GetUsedMemoryByMegabytes() => Phone.Class(AndroidPlugin.Name).Call<long>("getPSS");

    static string StaticAdvertiserIdentifier()
    {
        if (SettingsStore.GetString(DeviceIdKey) is var stored && IsValidAdvertisingId(stored)) return stored;
        var id = Phone.Class("com.google.android.gms.ads.identifier.AdvertisingIdClient").Call<PhoneObject>("getAdvertisingIdInfo", Phone.Activity).Call<string>("getId");
        if (!IsValidAdvertisingId(id)) id = Guid.NewGuid() + "_GUID";
        SettingsStore.SetString(DeviceIdKey, id);
        SettingsStore.Save();
        return id;
    }

    static bool IsValidAdvertisingId(string? id) => !string.IsNullOrEmpty(id) && id != NoId && id != Guid.Empty.ToString();
}
