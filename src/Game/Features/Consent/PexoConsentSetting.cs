namespace KestromModule.PexoConsent;

/// Who asks for the player's consent, and the pages that tell to what.
public sealed class PexoConsentSetting
{
    const string File = "config/pexoconsent.configuration.json";

    public string companyDisplayName = "";
    public string termsOfServiceURL = "";
    public string privacyPolicyURL = "";
    public string advertisingPartnersURL = "";
    public string emailAddressForCRM = "";
    public string termsOfServiceKRURL = "";
    public string privacyPolicyKRURL = "";

    string[] All =>
        [companyDisplayName, termsOfServiceURL, privacyPolicyURL, advertisingPartnersURL, emailAddressForCRM, termsOfServiceKRURL, privacyPolicyKRURL];

    public bool DidFillEverything() => !All.Any(string.IsNullOrEmpty);
    /// A game that asks for nothing.
    public bool IsEmpty => All.All(string.IsNullOrEmpty);

    /// Who asks, also where nobody has filled it in.
    public string Company => companyDisplayName == "" ? PlatformContext.ConfigurationTable.appname : companyDisplayName;

    /// Some filled and some empty is a mistake.
    public static PexoConsentSetting Load()
    {
        var setting = Resources.Json<PexoConsentSetting>(File) ?? new PexoConsentSetting();
        Debugger.Assert(setting.DidFillEverything() || setting.IsEmpty, "PexoConsent : Fill everything!");
        return setting;
    }

    /// The page that a link in a text names.
    public string PageOf(string link) => link switch
    {
        "TOS" => termsOfServiceURL,
        "PrivacyPolicy" => privacyPolicyURL,
        "Ads" => advertisingPartnersURL,
        "TOS_KR" => termsOfServiceKRURL,
        "PrivacyPolicy_KR" => privacyPolicyKRURL,
        _ => throw new ArgumentOutOfRangeException(nameof(link), link, "There is no page for this link"),
    };
}
