/*
 * Reads the consent values that a consent form stores under the IABTCF_ keys, through
 * NativeDataStore. Nothing is kept here, so each call asks the store again and a changed choice
 * shows at once. IsAgreed draws a yes or no from the vendor consents, and GetHumanReadableTCString
 * joins the values into one text.
 */
namespace KestromPlatform.Cmp;

/// <summary>What the player allows, as every form for it leaves it on the device: a letter for each purpose and company, 1 for yes.</summary>
public static class CMPDataAccess
{
    /// <summary>Whether ads may be chosen by what is known of them. Who refuses all companies leaves no list of them.</summary>
    public static bool IsAgreed() => GetVendorConsents().Length > 1;

    public static int GetCmpSdkID() => NativeDataStore.GetInt("IABTCF_CmpSdkID", -1);
    public static int GetCmpSdkVersion() => NativeDataStore.GetInt("IABTCF_CmpSdkVersion", -1);
    public static int GetPolicyVersion() => NativeDataStore.GetInt("IABTCF_PolicyVersion", -1);
    /// <summary>
    /// The -1 stands for a value that was never stored, which keeps it apart from a stored 0.
    /// </summary>
    public static int GetGDPRApplicability() => NativeDataStore.GetInt("IABTCF_gdprApplies", -1);
    public static string GetPublisherCC() => Text("IABTCF_PublisherCC", "AA");
    /// <summary>
    /// Here and in GetUseNonStandardTexts a missing value reads as 0, so it can't be told from a
    /// stored 0.
    /// </summary>
    public static int GetPurposeOneTreatment() => NativeDataStore.GetInt("IABTCF_PurposeOneTreatment", 0);
    public static int GetUseNonStandardTexts() => NativeDataStore.GetInt("IABTCF_UseNonStandardTexts", 0);
    public static string GetTCString() => Text("IABTCF_TCString");
    /// <summary>
    /// IsAgreed looks only at the length of this text, not at its letters: "" and "0" mean no,
    /// while "01" and also "00" mean yes.
    /// </summary>
    public static string GetVendorConsents() => Text("IABTCF_VendorConsents");
    public static string GetVendorLegitimateInterests() => Text("IABTCF_VendorLegitimateInterests");
    public static string GetPurposeConsents() => Text("IABTCF_PurposeConsents");
    public static string GetPurposeLegitimateInterests() => Text("IABTCF_PurposeLegitimateInterests");
    public static string GetSpecialFeaturesOptIns() => Text("IABTCF_SpecialFeaturesOptIns");
    /// <summary>
    /// The number becomes part of the key, so 3 reads IABTCF_PublisherRestrictions3.
    /// </summary>
    public static string GetPublisherRestrictions(int id) => Text(FormattableString.Invariant($"IABTCF_PublisherRestrictions{id}"));
    public static string GetPublisherConsent() => Text("IABTCF_PublisherConsent");
    public static string GetPublisherLegitimateInterests() => Text("IABTCF_PublisherLegitimateInterests");
    public static string GetPublisherCustomPurposesConsents() => Text("IABTCF_PublisherCustomPurposesConsents");
    public static string GetPublisherCustomPurposesLegitimateInterests() => Text("IABTCF_PublisherCustomPurposesLegitimateInterests");

    /// <summary>
    /// Each value ends with a line break, the last one too. Missing values are listed with their
    /// defaults.
    /// </summary>
    public static string GetHumanReadableTCString() => string.Concat(Lines().Select(line => $"IABTCF_{line.Name}: {line.Value}\n"));

    /// <summary>
    /// The names are written out by hand and must be kept in step with the keys above. Of the
    /// publisher restrictions only number 0 is read, and its name leaves the number out.
    /// </summary>
    static IEnumerable<(string Name, object Value)> Lines() =>
    [
        ("CmpSdkID", GetCmpSdkID()),
        ("CmpSdkVersion", GetCmpSdkVersion()),
        ("PolicyVersion", GetPolicyVersion()),
        ("gdprApplies", GetGDPRApplicability()),
        ("PublisherCC", GetPublisherCC()),
        ("PurposeOneTreatment", GetPurposeOneTreatment()),
        ("UseNonStandardTexts", GetUseNonStandardTexts()),
        ("TCString", GetTCString()),
        ("VendorConsents", GetVendorConsents()),
        ("VendorLegitimateInterests", GetVendorLegitimateInterests()),
        ("PurposeConsents", GetPurposeConsents()),
        ("PurposeLegitimateInterests", GetPurposeLegitimateInterests()),
        ("SpecialFeaturesOptIns", GetSpecialFeaturesOptIns()),
        ("PublisherRestrictions", GetPublisherRestrictions(0)),
        ("PublisherConsent", GetPublisherConsent()),
        ("PublisherLegitimateInterests", GetPublisherLegitimateInterests()),
        ("PublisherCustomPurposesConsents", GetPublisherCustomPurposesConsents()),
        ("PublisherCustomPurposesLegitimateInterests", GetPublisherCustomPurposesLegitimateInterests()),
    ];

    static string Text(string key, string defaultValue = "") => NativeDataStore.GetString(key, defaultValue);
}
