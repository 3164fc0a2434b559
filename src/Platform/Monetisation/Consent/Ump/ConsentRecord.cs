namespace KestromPlatform.Ump;

/// <summary>Writes down what the player allows, in the words of the advertising trade: a letter for each purpose and each company, 1 for
/// yes.</summary>
static class ConsentRecord
{
    const int Purposes = 11;
    const int FittingAds = 1;
    /// <summary>Which purposes each of the form's choices stands for, counted from 1: notes on the device; ads that fit; what ads were
    /// seen.</summary>
    static readonly int[][] purposesOf = [[1], [3, 4], [7]];

    /// <summary>What the player allows now; nothing before they were asked.</summary>
    public static bool[] Read()
    {
        var letters = SettingsStore.GetString("IABTCF_PurposeConsents").PadRight(Purposes, '0');
        return [.. purposesOf.Select(purposes => purposes.All(purpose => letters[purpose - 1] == '1'))];
    }

    public static void Store(bool[] choices)
    {
        var allowed = purposesOf.Where((_, choice) => choices[choice]).SelectMany(purposes => purposes).ToHashSet();
        var letters = Enumerable.Range(1, Purposes).Select(purpose => allowed.Contains(purpose) ? '1' : '0');
        SettingsStore.SetInt("IABTCF_gdprApplies", 1);
        SettingsStore.SetString("IABTCF_PurposeConsents", string.Concat(letters));
        // Companies are there for one thing only: ads that fit.
        SettingsStore.SetString("IABTCF_VendorConsents", choices[FittingAds] ? "11" : "");
        SettingsStore.Save();
    }
}
