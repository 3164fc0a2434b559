using KestromPlatform.Core;

namespace Pexmora.Native;

// What no other device is asked.
public sealed partial class AndroidExt
{
    public static bool HasSystemFeature(string feature)
    {
        Platform.AssertText(feature, "AndroidExt.HasSystemFeature feature instance is null or empty");
        var isThere = Phone.Activity.Call<PhoneObject>("getPackageManager").Call<bool>("hasSystemFeature", feature);
        Log.Plain($"AndroidExt.hasSystemFeature for {feature} returned {isThere}");
        return isThere;
    }

    public static int GetMediaVolume() => Plugin.Call<int>("GetMediaVolume");

    public static void SetMediaVolume(int volume)
    {
        Debugger.Assert(volume >= 0, "AndroidExt.SetMediaVolume volume instance is less than 0");
        Plugin.Call("SetMediaVolume", volume);
    }

    public static void MakePlusOneButton(string url, int annotation, int size, int x, int y)
    {
        Platform.AssertText(url, "AndroidExt.MakePlusOneButton url instance is null or empty");
        if (ApplicationUtil.IsRuntimeAndroid) Plugin.Call("makePlusOneButton", url, annotation, size, x, y);
    }

    public static void RemovePlusOneButton()
    {
        if (ApplicationUtil.IsRuntimeAndroid) Plugin.Call("removePlusOneButton");
    }
}
