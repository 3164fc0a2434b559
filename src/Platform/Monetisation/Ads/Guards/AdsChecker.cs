namespace KestromPlatform.Promotion;

/// Asks the player whether an ad that lasts too long lets them go.
public static class AdsChecker
{
    public static void Ready() => AdsCheckerAndroid.Ready();
    /// Hears whether they are fine.
    public static void SetAlertCallback(Action<bool> callback) => AdsCheckerAndroid.SetAlertCallback(callback);
    /// In milliseconds.
    public static void SetDurationLimit(long duration) => AdsCheckerAndroid.SetDurationLimit(duration);
    public static void SetDescription(string desc) => AdsCheckerAndroid.SetDescription(desc);
}
