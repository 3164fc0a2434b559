namespace KestromPlatform.Core;

/// <summary>Nothing uses it yet.</summary>
public static class Constants
{
    public static IReadOnlyDictionary<PlatformContext.StoreType, string> storeLabels => StoreTypeExtensions.storeLabels;
    public static IReadOnlyDictionary<PlatformContext.StoreType, string> storeAbbr => StoreTypeExtensions.storeAbbr;
}
