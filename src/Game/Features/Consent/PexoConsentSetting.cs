namespace KestromModule.PexoConsent;

/// <summary>Who asks for the player's consent, and the pages that tell to what.</summary>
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
    /// <summary>A game that asks for nothing.</summary>
    public bool IsEmpty => All.All(string.IsNullOrEmpty);

    /// <summary>Who asks, also where nobody has filled it in.</summary>
    public string Company => companyDisplayName == "" ? PlatformContext.ConfigurationTable.appname : companyDisplayName;

    /// <summary>Some filled and some empty is a mistake.</summary>
    public static PexoConsentSetting Load()
    {
        var setting = Resources.Json<PexoConsentSetting>(File) ?? new PexoConsentSetting();
        Debugger.Assert(setting.DidFillEverything() || setting.IsEmpty, "PexoConsent : Fill everything!");
        return setting;
    }

    /// <summary>The page that a link in a text names.</summary>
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
