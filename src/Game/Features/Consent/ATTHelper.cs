namespace KestromModule.PexoConsent;

/// <summary>Leads to the phone's question whether the player may be followed through other apps.</summary>
public sealed class ATTHelper : Component
{
    /// <summary>One for upright and one for lying screens.</summary>
    ATTPrePrompt[] prepromts = [];

    public static Node Build()
    {
        var root = new Node(nameof(ATTHelper)).Fill();
        var helper = root.Add<ATTHelper>(own => own.prepromts = [Panel(), Panel()]);
        return root.Holds([.. helper.prepromts.Select(panel => panel.Node)]);
    }

    static ATTPrePrompt Panel()
    {
        var panel = ATTPrePrompt.Build();
        panel.Active = false;
        return panel.Get<ATTPrePrompt>()!;
    }

    /// <summary>Nobody has updated the game yet: this player has just come, and knows nothing else.</summary>
    static bool isFirstRun => SettingsStore.GetString("InstallVersion", null) is not { } installed || installed == Profile.CurrentVersion;

    protected override void WhenEnabled() => ATTPrePrompt.OnDidClickContinue += OnClickConitinue;
    protected override void WhenDisabled() => ATTPrePrompt.OnDidClickContinue -= OnClickConitinue;

    public void Begin()
    {
        // Who has answered hears no more of it: the phone only tells what they said.
        if (isFirstRun || TrackingAuthorization.Status != AuthorizationStatus.NOT_DETERMINED) ShowATTAlert();
        else ShowPrePrompt();
    }

    public static void ShowATTAlert()
    {
        Log.Plain("ATT.ShowATTAlert : Requesting authorization...");
        TrackingAuthorization.Request();
    }

    public void ShowPrePrompt() => ShowPrePromptWithOrientation(Screen.Size.X > Screen.Size.Y ? 1 : 0);

    public void ShowPrePromptWithOrientation(int index)
    {
        for (var i = 0; i < prepromts.Length; i++)
        {
            prepromts[i].Node.Active = i == index;
            if (i == index) prepromts[i].Show();
        }
    }

    static void OnClickConitinue() => ShowATTAlert();
}
