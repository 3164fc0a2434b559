using System.Security.Cryptography;
using System.Text;
using KestromPlatform.Core;

namespace Pexmora.Native;

/// <summary>The device as an Android phone, asked through the phone's own classes and the maker's plugin.</summary>
public sealed partial class AndroidExt : NativeInterfaceBase
{
    const string DeviceIdKey = "DeviceUniqueId";
    const string NoId = "empty";

    static PhoneObject Plugin => Phone.Class(AndroidPlugin.Name);

    public override string GetCurrentLocaleID()
    {
        if (!ApplicationUtil.IsRuntimeAndroid) return base.GetCurrentLocaleID();
        var locale = Phone.Class("java.util.Locale").Call<PhoneObject>("getDefault");
        var id = locale.Call<string>("getCountry") is { Length: > 0 } country ? country : locale.Call<string>("getLanguage");
        Log.Plain("Current Locale : " + id);
        return id;
    }

    public override int GetBundleVersionCode() => Plugin.Call<int>("GetBundleVersionCode");
    public override int GetAndroidAPILevel() => Phone.Class("android.os.Build$VERSION").Get<int>("SDK_INT");
    public override float GetUsedMemoryByMegabytes() => Plugin.Call<long>("getPSS");
    public override string GetWebViewVersion() => Phone.Class("com.pexmora.pexmoraext.WebViewChecker").Call<string>("GetWebViewVersion");

    /// <summary>Always the same for one device: 32 hexadecimal digits.</summary>
    public override string VendorIdentifier() => Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(StaticAdvertiserIdentifier())));

    public override (float width, float height) GetContentSize()
    {
        var view = Phone.Activity.Call<PhoneObject>("getWindow").Call<PhoneObject>("getDecorView").Call<PhoneObject>("getRootView");
        return (view.Call<int>("getWidth"), view.Call<int>("getHeight"));
    }

    public override (float width, float height) GetDeviceSize()
    {
        var size = Phone.New(AndroidPlugin.Name).Call<PhoneObject>("GetDeviceSize");
        return (size.Get<int>("x"), size.Get<int>("y"));
    }

    public override bool HasCamera()
    {
        var count = Phone.Class("android.hardware.Camera").Call<int>("getNumberOfCameras");
        Log.Plain($"AndroidExt.Camera.getNumberOfCameras : {count}");
        return count > 0;
    }

    static string StaticAdvertiserIdentifier()
    {
        if (SettingsStore.GetString(DeviceIdKey) is var stored && IsValidAdvertisingId(stored)) return stored;
        var id = AskAdvertisingId();
        if (id == NoId) id = Guid.NewGuid() + "_GUID";
        SettingsStore.SetString(DeviceIdKey, id);
        SettingsStore.Save();
        return id;
    }

    static string AskAdvertisingId()
    {
        try
        {
            var id = ApplicationUtil.IsRuntimeGoogleStore
                ? Phone.Class("com.google.android.gms.ads.identifier.AdvertisingIdClient").Call<PhoneObject>("getAdvertisingIdInfo", Phone.Activity).Call<string>("getId")
                : ApplicationUtil.IsRuntimeAmazonStore
                    ? Phone.Class("android.provider.Settings$Secure").Call<string>("getString", Phone.Activity.Call<PhoneObject>("getContentResolver"), "advertising_id")
                    : NoId;
            if (IsValidAdvertisingId(id) || id == NoId) return id;
            Log.Warning("AndroidExt.AdvertiserIdentifier fail : advertising_id is default value");
        }
        catch (PhoneException e)
        {
            Log.Warning("AndroidExt.AdvertiserIdentifier fail : " + e.Message);
        }
        return NoId;
    }

    static bool IsValidAdvertisingId(string? id) => !string.IsNullOrEmpty(id) && id != NoId && id != Guid.Empty.ToString();
}
