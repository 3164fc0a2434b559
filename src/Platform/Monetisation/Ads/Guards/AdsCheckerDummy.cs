namespace KestromPlatform.Promotion;

/// <summary>For a device without a checker: writes down what it is asked. Nothing uses it yet.</summary>
public static class AdsCheckerDummy
{
    public static void Ready() => Tell("Ready");
    public static void SetAlertCallback(Action<bool> callback) => Tell("SetAlertCallback");
    public static void SetDurationLimit(long duration) => Tell($"SetDurationLimit : {duration}");
    public static void SetDescription(string desc) => Tell("SetDescription: " + desc);

    static void Tell(string what) => Debugger.Log("KestromPlatform.Promotion.AdsCheckerDummy::" + what);
}
