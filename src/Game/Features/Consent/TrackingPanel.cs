using Pexmora.Native;

namespace KestromModule.PexoConsent;

/// <summary>Stands in for the phone's own question whether the game may follow the player through other apps.</summary>
sealed class TrackingPanel : DevicePanel
{
    readonly Answer<bool> answer = new();

    public static async Task<bool> AskAsync(string app)
    {
        var panel = Open<TrackingPanel>();
        panel.Show(app);
        try { return await panel.answer.Task; }
        finally { panel.FadeAwayAsync().Forget(); }
    }

    void Show(string app) => this.Holds(Kit.Plate(600, 640, Tone.Cream, 54, 12, Shade.Panel).Holds(
        Kit.AppIcon(1.1f).At(0, 226),
        Kit.Bold(LocalizationHelper.Format("Allow {0} to follow you\nin other apps and websites?", app), 38, room: 540).At(0, 92),
        Kit.Text("Ads can then fit you better.", 32, Kit.Soft, room: 540).At(0, 6),
        Kit.Button("Allow", Tone.Sky, () => answer.Set(true), 520, 100, 42).At(0, -90),
        Kit.Button("Do not allow", Tone.Sky, OnEscape, 520, 100, 42).At(0, -212)));

    public override void OnEscape() => answer.Set(false);
}
