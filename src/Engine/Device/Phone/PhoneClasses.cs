namespace Fennoway.Engine;

/// <summary>Stand-ins for what every phone has. They say the same as the device's record.</summary>
static class PhoneClasses
{
    public const string Activity = "android.app.Activity";
    const string Display = "android.view.Display", View = "android.view.View", Locale = "java.util.Locale";

    public static void AddUsual()
    {
        AddScreen();
        AddSharing();
        Phone.StandIn("android.os.Build$VERSION").With("SDK_INT", 35);
        Phone.StandIn("android.hardware.Camera").On("getNumberOfCameras", 0);
        Phone.StandIn(Locale)
            .On("getDefault", (_, _) => Phone.Class(Locale))
            .On("getCountry", (_, _) => PartOfLocale(1))
            .On("getLanguage", (_, _) => PartOfLocale(0));
        Phone.StandIn("com.google.android.gms.ads.identifier.AdvertisingIdClient")
            .On("getAdvertisingIdInfo", (self, _) => self)
            .On("getId", (_, _) => Device.Info.VendorId);
        Phone.StandIn("android.provider.Settings$Secure").On("getString", (_, _) => Device.Info.VendorId);
    }

    static void AddScreen()
    {
        Phone.StandIn(Activity)
            .On("getWindowManager", (self, _) => self)
            .On("getDefaultDisplay", (_, _) => Phone.Class(Display))
            .On("getWindow", (self, _) => self)
            .On("getDecorView", (_, _) => Phone.Class(View))
            .On("getPackageManager", (self, _) => self)
            .On("hasSystemFeature", false)
            .On("getContentResolver", (self, _) => self)
            .On("startActivity");
        Phone.StandIn(View)
            .On("getRootView", (self, _) => self)
            .On("getWidth", (_, _) => (int)Screen.Window.X)
            .On("getHeight", (_, _) => (int)Screen.Window.Y);
        Phone.StandIn("android.util.DisplayMetrics").With("widthPixels", 0).With("heightPixels", 0).With("xdpi", 0f).With("ydpi", 0f);
        Phone.StandIn(Display).On("getMetrics", (_, arguments) =>
        {
            var metrics = (PhoneObject)arguments[0]!;
            metrics.Set("widthPixels", (int)Screen.Window.X);
            metrics.Set("heightPixels", (int)Screen.Window.Y);
            metrics.Set("xdpi", Device.Info.Dpi);
            metrics.Set("ydpi", Device.Info.Dpi);
            return null;
        });
    }

    static void AddSharing()
    {
        Phone.StandIn("android.content.Intent")
            .With("ACTION_SEND", "android.intent.action.SEND")
            .With("EXTRA_SUBJECT", "android.intent.extra.SUBJECT")
            .With("EXTRA_TITLE", "android.intent.extra.TITLE")
            .With("EXTRA_TEXT", "android.intent.extra.TEXT")
            .With("EXTRA_STREAM", "android.intent.extra.STREAM")
            .On("setAction", (self, _) => self)
            .On("setType", (self, _) => self)
            .On("putExtra", (self, _) => self);
        Phone.StandIn("java.io.File").On("exists", true);
        Phone.StandIn("android.net.Uri").On("fromFile", (self, _) => self);
    }

    static string PartOfLocale(int part)
    {
        var parts = Device.Info.Locale.Split('-');
        return part < parts.Length ? parts[part] : "";
    }
}
