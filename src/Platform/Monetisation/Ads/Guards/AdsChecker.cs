namespace KestromPlatform.Promotion;

/// <summary>Asks the player whether an ad that lasts too long lets them go.</summary>
public static class AdsChecker
{
    public static void Ready() => AdsCheckerAndroid.Ready();
    /// <summary>Hears whether they are fine.</summary>
    public static void SetAlertCallback(Action<bool> callback) => AdsCheckerAndroid.SetAlertCallback(callback);
    /// <summary>In milliseconds.</summary>
    public static void SetDurationLimit(long duration) => AdsCheckerAndroid.SetDurationLimit(duration);
    public static void SetDescription(string desc) => AdsCheckerAndroid.SetDescription(desc);
}
