namespace KestromModule.PexoConsent;

/// <summary>The terms for Korea, where terms and privacy are agreed to one by one, and ads may be declined.</summary>
public sealed class ConsentKR : ConsentWindow
{
    const float RowHeight = 92;

    SlideToggle tosToggle = null!, privacyPolicyToggle = null!, targetingAdsToggle = null!;
    PushButton startButton = null!;

    public event Action? OnDidClickStartPlaying;

    public static Node Build() => Build<ConsentKR>("Welcome!", height: 850, window =>
    [
        Kit.Text("Please agree to our terms\nbefore you start.", 34).At(0, -178),
        window.tosToggle = Row("I agree to the terms", window.OnClickTermsOfServiceToggle).At(0, -290),
        window.privacyPolicyToggle = Row("I agree to the privacy policy", window.OnClickProtectionPolicyToggle).At(0, -392),
        window.targetingAdsToggle = Row("Ads chosen for me (optional)", _ => ButtonFeedback.Play()).At(0, -494),
        Links("<link=TOS_KR>Terms of service</link>", "<link=PrivacyPolicy_KR>Privacy policy</link>").At(0, -586),
        window.startButton = Kit.MainButton("START", window.OnClickStartPlayingButton).At(0, -728),
    ]);

    bool IsReady => tosToggle.IsOn && privacyPolicyToggle.IsOn;

    public override void Initialize(PexoConsentSetting setting) => CheckToggleStatus();

    public void OnClickTermsOfServiceToggle(bool isOn) => AnswerTap();
    public void OnClickProtectionPolicyToggle(bool isOn) => AnswerTap();

    public void OnClickStartPlayingButton()
    {
        if (!IsReady) return;
        ButtonFeedback.Play();
        try
        {
            Pexmora.Platform.IsTOSAgreed = true;
            Pexmora.Platform.IsTargetingAdsAgreed = targetingAdsToggle.IsOn;
        }
        finally { OnDidClickStartPlaying?.Invoke(); }
    }

    void AnswerTap()
    {
        ButtonFeedback.Play();
        CheckToggleStatus();
    }

    void CheckToggleStatus() => startButton.IsInteractable = IsReady;

    static SlideToggle Row(string text, Action<bool> onChange) =>
        Kit.AgreeRow(Kit.Bold(text, 32, room: 388, align: TextAlign.Left), RowHeight, onChange);
}
