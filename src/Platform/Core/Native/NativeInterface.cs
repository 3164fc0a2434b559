using KestromPlatform.Core;
using Pexmora.Native;

namespace Pexmora;

/// <summary>The one way to the device: its country, its ids, the app's own name and version, memory and screen.</summary>
public static partial class NativeInterface
{
    const string DeviceIdKey = "DeviceUniqueId";
    const string NoId = "empty";
    /// <summary>Inches across.</summary>
    const float SmallestTablet = 6;

    sealed class State
    {
        public readonly NativeInterfaceBase impl = new AndroidExt();
        public string? _currentLocaleID;
        public PhoneObject? displayMetrics;
        public float _screenDPI;
    }

    static State My => Run.Get<State>();
    static NativeInterfaceBase impl => My.impl;

    public static string GetCurrentLocaleID() =>
        string.IsNullOrEmpty(My._currentLocaleID) ? My._currentLocaleID = impl.GetCurrentLocaleID() : My._currentLocaleID;

    public static bool IsMusicPlaying() => impl.IsMusicPlaying();
    public static string GetBundleVersion() => impl.GetBundleVersion();
    public static int GetBundleVersionCode() => impl.GetBundleVersionCode();
    public static int GetAndroidAPILevel() => impl.GetAndroidAPILevel();
    public static string GetBundleIdentifier() => impl.GetBundleIdentifier();
    public static string VendorIdentifier() => impl.VendorIdentifier();
    public static string AdvertiserIdentifier() => impl.AdvertiserIdentifier() is var id && id != NoId ? id : Profile.UUID;

    /// <summary>Made on the first call and kept.</summary>
    public static string StaticAdvertiserIdentifier()
    {
        if (SettingsStore.Has(DeviceIdKey)) return SettingsStore.GetString(DeviceIdKey);
        var id = impl.AdvertiserIdentifier();
        if (id == NoId) id = Guid.NewGuid() + "_GUID";
        SettingsStore.SetString(DeviceIdKey, id);
        SettingsStore.Save();
        return id;
    }

    public static (float width, float height) GetContentSize() => impl.GetContentSize();
    public static (float width, float height) GetDeviceSize() => impl.GetDeviceSize();
    public static float GetUsedMemoryByMegabytes() => impl.GetUsedMemoryByMegabytes();
    public static string GetWebViewVersion() => impl.GetWebViewVersion();
    public static void SetPreferredMinViewSize(float width, float height) => impl.SetPreferredMinViewSize(width, height);

    public static PhoneObject DisplayMetrics => My.displayMetrics ??= AskDisplayMetrics();
    public static float ScreenDPI => My._screenDPI == 0 ? My._screenDPI = GetScreenDPI() : My._screenDPI;
    public static float GetScreenDPI() => ApplicationUtil.IsRuntimeAndroid ? DisplayMetrics.Get<float>("ydpi") : Device.Info.Dpi;

    public static bool IsTablet()
    {
        if (!ApplicationUtil.IsRuntimeAndroid) return false;
        var width = DisplayMetrics.Get<int>("widthPixels") / DisplayMetrics.Get<float>("xdpi");
        var height = DisplayMetrics.Get<int>("heightPixels") / DisplayMetrics.Get<float>("ydpi");
        return MathF.Sqrt(width * width + height * height) >= SmallestTablet;
    }

    static PhoneObject AskDisplayMetrics()
    {
        var metrics = Phone.New("android.util.DisplayMetrics");
        Phone.Activity.Call<PhoneObject>("getWindowManager").Call<PhoneObject>("getDefaultDisplay").Call("getMetrics", metrics);
        return metrics;
    }
}
