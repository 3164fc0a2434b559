namespace KestromModule.PexoConsent;

/// <summary>Lets the player change their mind on ads chosen by what is known of them.</summary>
public sealed class ConsentTargetingAds : ConsentWindow
{
    SlideToggle targetingAdsToggle = null!;
    Label termsOfServiceLabel = null!;

    public event Action? OnDidClickSave;

    public static Node Build() => Build<ConsentTargetingAds>("Ads", height: 646, window =>
    [
        window.termsOfServiceLabel = Kit.Text("{0} may show you ads\nchosen for you.", 34, room: 568).At(0, -178),
        window.targetingAdsToggle = Kit.AgreeRow(Kit.Bold("Ads chosen for me", 32, room: 388, align: TextAlign.Left), 92, OnClickTargetingAdsToggle).At(0, -290),
        Kit.Link("<link=Ads>Advertising partners</link>").At(0, -382),
        Kit.MainButton("OK", window.OnClickSaveButton).At(0, -524),
    ]);

    public override void Initialize(PexoConsentSetting setting) => NameCompany(termsOfServiceLabel, setting);

    public override void Show()
    {
        targetingAdsToggle.SetQuietly(Pexmora.Platform.IsTargetingAdsAgreed);
        base.Show();
    }

    /// <summary>Kept at once, whether they save or not.</summary>
    public static void OnClickTargetingAdsToggle(bool isOn)
    {
        ButtonFeedback.Play();
        Pexmora.Platform.IsTargetingAdsAgreed = isOn;
    }

    public void OnClickSaveButton()
    {
        ButtonFeedback.Play();
        OnDidClickSave?.Invoke();
    }
}
