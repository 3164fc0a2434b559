namespace KestromModule.PexoConsent;

/// <summary>Explains the phone's question before it comes.</summary>
public sealed class ATTPrePrompt : ConsentWindow
{
    sealed class State { public Action? DidClickContinue; }

    public static event Action OnDidClickContinue
    {
        add => Run.Get<State>().DidClickContinue += value;
        remove => Run.Get<State>().DidClickContinue -= value;
    }

    public static Node Build() => Build<ATTPrePrompt>("One more thing", height: 716, window =>
    [
        Ad().At(0, -226),
        Kit.Text("Your phone will ask whether ads\nmay fit what you like.\nYou are free to say no.", 34).At(0, -406),
        Kit.MainButton("GO ON", window.OnClickConitinue).At(0, -586),
    ]);

    /// <summary>One that they like.</summary>
    static Node Ad() => Kit.Art("ads", 1.7f, Shade.Near).Holds(Kit.Bold("AD", 78, room: 124).At(0, 4), Kit.Heart(0.9f).At(78, -40));

    public override void Initialize(PexoConsentSetting setting) { }

    public void OnClickConitinue()
    {
        ButtonFeedback.Play();
        Node.Active = false;
        Run.Get<State>().DidClickContinue?.Invoke();
    }
}
