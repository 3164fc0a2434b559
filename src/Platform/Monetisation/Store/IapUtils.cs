namespace KestromPlatform.Store;

public static class IapUtils
{
    /// <summary>What the store or a check has said, as a reason.</summary>
    public static Reason Str2Reason(string str)
    {
        Debugger.Assert(!string.IsNullOrEmpty(str), "IapUtils.Str2Reason str instance is null or empty");
        return Enum.TryParse<Reason>(str, ignoreCase: true, out var reason) ? reason : Reason.Unknown;
    }

    /// <summary>As the purchase service calls the store that this build is for.</summary>
    public static string GetIapStoreName() => PlatformContext.storeType switch
    {
        PlatformContext.StoreType.GoogleStore => "GooglePlay",
        PlatformContext.StoreType.AmazonStore => "AmazonApps",
        PlatformContext.StoreType.AppleStore => "AppleAppStore",
        PlatformContext.StoreType.WindowsStore => "WinRT",
        _ => "",
    };

    /// <summary>Whether it came to hold. Both times are milliseconds of the game; a negative timeout never gives up.</summary>
    public static async Task<bool> WaitUntil(Func<bool> condition, int frequency = 32, int timeout = -1)
    {
        for (var elapsed = 0; !condition(); elapsed += frequency)
        {
            await Frame.Delay(frequency);
            if (timeout >= 0 && elapsed > timeout) return false;
        }
        return true;
    }
}
