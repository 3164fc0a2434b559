namespace KestromModule.PexoConsent;

/// <summary>The terms for every country but Korea.</summary>
public sealed class ConsentWorld : ConsentWindow
{
    SlideToggle termsOfServiceToggle = null!;
    Label termsOfServiceLabel = null!;
    PushButton startButton = null!;

    public event Action? OnDidClickStartPlaying;

    public static Node Build() => Build<ConsentWorld>("Welcome!", height: 668, window =>
    [
        Kit.Text("Please agree to our terms\nbefore you start.", 34).At(0, -178),
        window.termsOfServiceToggle = Kit.AgreeRow(
            window.termsOfServiceLabel = Kit.Bold("I agree to the\nterms of service", 32, room: 388, align: TextAlign.Left),
            height: 118, window.OnValueChangeTermsOfServiceToggle).At(0, -303),
        Links("<link=TOS>Terms of service</link>", "<link=PrivacyPolicy>Privacy policy</link>").At(0, -404),
        window.startButton = Kit.MainButton("START", window.OnClickStartPlayingButton).At(0, -546),
    ]);

    public override void Initialize(PexoConsentSetting setting)
    {
        NameCompany(termsOfServiceLabel, setting);
        CheckToggleStatus();
    }

    public void OnValueChangeTermsOfServiceToggle(bool isOn)
    {
        ButtonFeedback.Play();
        CheckToggleStatus();
    }

    public void OnClickStartPlayingButton()
    {
        if (!termsOfServiceToggle.IsOn) return;
        ButtonFeedback.Play();
        try { Pexmora.Platform.IsTOSAgreed = true; }
        finally { OnDidClickStartPlaying?.Invoke(); }
    }

    void CheckToggleStatus() => startButton.IsInteractable = termsOfServiceToggle.IsOn;
}
