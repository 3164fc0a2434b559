namespace KestromPlatform.FacebookSDK;

/// <summary>Tells the social network's advertising what it may do with the player's data.</summary>
public static class AdSettings
{
    internal const string Name = "com.facebook.ads.AdSettings";

    public static void SetDataProcessingOptions(IEnumerable<string> options) =>
        Phone.Class(Name).Call("setDataProcessingOptions", [options.ToArray()]);

    public static void SetDataProcessingOptions(IEnumerable<string> options, int country, int state) =>
        Phone.Class(Name).Call("setDataProcessingOptions", options.ToArray(), country, state);
}
