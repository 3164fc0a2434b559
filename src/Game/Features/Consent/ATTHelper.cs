namespace KestromModule.PexoConsent;

/// Leads to the phone's question whether the player may be followed through other apps.
public sealed class ATTHelper : Component
{
    /// One for upright and one for lying screens.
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
}
