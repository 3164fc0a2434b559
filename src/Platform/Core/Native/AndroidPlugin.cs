namespace Pexmora.Native;

/// <summary>Stands in for the maker's own plugin on the phone.</summary>
static class AndroidPlugin
{
    public const string Name = "com.pexmora.pexmoraext.pexmoraext";

    sealed class State
    {
        public PhoneListener? Listener;
        /// <summary>As loud as a phone can be.</summary>
        public int Volume = 15;
    }

    public static void Register()
    {
        Phone.StandIn(Name)
            .On("init", true)
            .On("GetBundleVersionCode", (_, _) => VersionCode())
            .On("GetDeviceSize", (_, _) => DeviceSize())
            .On("getPSS", (_, _) => Environment.WorkingSet / 1048576)
            .On("CanOpenURL", true)
            .On("OpenURL", (_, url) => OpenPage((string)url[0]!))
            .On("OpenStore", (_, _) => OpenStore())
            .On("setListener", (_, arguments) => Run.Get<State>().Listener = (PhoneListener)arguments[0]!)
            .On("HasPermission", AndroidExt.Granted)
            .On("grantPermission", (_, _) => Answer("OnPermissionGranted", AndroidExt.Granted))
            .On("showShare", (_, _) => Answer("showShareClosed", true))
            .On("takePhoto", (_, _) => Answer("takePhotoCanceled"))
            .On("selectAlbum", (_, _) => Answer("selectAlbumCanceled"))
            .On("GetMediaVolume", (_, _) => Run.Get<State>().Volume)
            .On("SetMediaVolume", (_, volume) => Run.Get<State>().Volume = (int)volume[0]!)
            .On("makePlusOneButton")
            .On("removePlusOneButton")
            .On("showAlert", (_, texts) =>
                Run.Get<DeviceWindows>().Alert(Run.Get<State>().Listener!, (string)texts[0]!, (string)texts[1]!, (string)texts[2]!, (string)texts[3]!));
        Phone.StandIn("android.app.Activity")
            .On("getApplication", (self, _) => self)
            .On("SetListener")
            .On("getPackageName", (_, _) => Device.Info.AppId)
            .On("getSharedPreferences", (_, _) => Phone.Class("android.content.SharedPreferences"));
        Phone.StandIn("android.content.SharedPreferences")
            .On("getInt", (_, asked) => SettingsStore.GetInt((string)asked[0]!, (int)asked[1]!))
            .On("getFloat", (_, asked) => SettingsStore.GetFloat((string)asked[0]!, (float)asked[1]!))
            .On("getString", (_, asked) => SettingsStore.GetString((string)asked[0]!, (string)asked[1]!));
        Phone.StandIn("com.pexmora.LocalNotification").On("instance", (self, _) => self).On("registNotification", true).On("unregistNotification", true);
        Phone.StandIn("com.pexmora.pexmoraext.WebViewChecker").On("GetWebViewVersion", "Unknown");
        Phone.StandIn(KestromPlatform.FacebookSDK.AdSettings.Name).On("setDataProcessingOptions");
    }

    /// <summary>At once: here is nobody to share with, and no camera.</summary>
    static object? Answer(string method, params object[] answer)
    {
        Run.Get<State>().Listener?.Hear(method, answer);
        return null;
    }

    /// <summary>"26.1230.00" is 26123000.</summary>
    static int VersionCode() => int.TryParse(Device.Info.AppVersion.Replace(".", ""), out var code) ? code : 0;

    /// <summary>No browser knows the store's own addresses.</summary>
    static object? OpenPage(string url)
    {
        if (url.StartsWith("market://", StringComparison.Ordinal)) return OpenStore();
        Browser.Open(url);
        return null;
    }

    static object? OpenStore()
    {
        Run.Get<DeviceWindows>().StorePage();
        return null;
    }

    static PhoneObject DeviceSize()
    {
        var point = Phone.StandIn("android.graphics.Point").With("x", (int)Screen.Window.X).With("y", (int)Screen.Window.Y);
        return point.New();
    }
}
