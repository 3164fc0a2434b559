using StoreType = PlatformContext.StoreType;

namespace KestromPlatform.Core;

/// <summary>The stores' names in files and addresses.</summary>
public static class StoreTypeExtensions
{
    static readonly (StoreType Type, string Label, string Abbr)[] Names =
    [
        (StoreType.None, "none", "none"),
        (StoreType.AppleStore, "ios", "ap"),
        (StoreType.GoogleStore, "android", "go"),
        (StoreType.AmazonStore, "amazon", "am"),
        (StoreType.MacAppStore, "macosx", "ma"),
        (StoreType.WindowsStore, "windows", "ms"),
        (StoreType.WindowsStandAlone, "windowsstandalone", "windowsstandalone"),
        (StoreType.LinuxStandAlone, "linux", "linux"),
    ];

    public static readonly IReadOnlyDictionary<StoreType, string>
        storeLabels = Names.ToDictionary(name => name.Type, name => name.Label),
        storeAbbr = Names.ToDictionary(name => name.Type, name => name.Abbr);

    public static string ToLabel(this StoreType storeType) => storeLabels.GetValueOrDefault(storeType, "");
    public static string ToAbbr(this StoreType storeType) => storeAbbr.GetValueOrDefault(storeType, "");
    public static StoreType FromLabel(string argLabel) => Find(storeLabels, argLabel, "StoreLabel");
    public static StoreType FromAbbr(string argAbbr) => Find(storeAbbr, argAbbr, "StoreAbbr");

    static StoreType Find(IReadOnlyDictionary<StoreType, string> texts, string text, string kind)
    {
        foreach (var (type, known) in texts)
            if (string.Equals(known, text, StringComparison.OrdinalIgnoreCase)) return type;
        Debugger.Assert(false, $"Unknown {kind}: {text}. It may perform actions that are not appropriate for the current store");
        return StoreType.None;
    }
}
