using System.Globalization;

namespace Fennoway.Engine;

/// <summary>How a phone would tell the language and country that the desktop is set to.</summary>
public static class Languages
{
    /// <summary>A system that is set to none ("C") changes nothing.</summary>
    public static DeviceInfo In(this DeviceInfo info, CultureInfo culture)
    {
        if (culture.Name == "") return info;
        // A language alone brings the country where most people speak it.
        var specific = CultureInfo.CreateSpecificCulture(culture.Name);
        var country = new RegionInfo(specific.Name).TwoLetterISORegionName;
        return info with { Locale = $"{specific.TwoLetterISOLanguageName}-{country}", Language = NameOf(specific) };
    }

    static string NameOf(CultureInfo culture)
    {
        while (!culture.IsNeutralCulture) culture = culture.Parent;
        return culture.TwoLetterISOLanguageName switch
        {
            "zh" => culture.Name == "zh-Hant" ? "ChineseTraditional" : "ChineseSimplified",
            "nb" or "nn" or "no" => "Norwegian",
            "sr" or "hr" or "bs" => "SerboCroatian",
            _ => culture.EnglishName,
        };
    }
}
