namespace Popups;

/// <summary>What there is to say below the road, and a button beside it, or a ring of dots in its place.</summary>
public sealed class OstrelRacePopupBannerInfo : Component
{
    Label textTMP = null!;
    PushButton button = null!;
    Node buffering = null!;

    /// <summary>Without a button the text has the whole width.</summary>
    public static OstrelRacePopupBannerInfo Build(string text, string? action = null, Action? onClick = null)
    {
        var info = Kit.Box(0, 0).Add<OstrelRacePopupBannerInfo>();
        info.Holds(info.textTMP = Kit.Bold(text, 38, room: action == null ? 620 : 360).At(action == null ? 0 : -134, 0));
        if (action == null) return info;
        info.Holds(
            info.button = Kit.Button(action, Tone.Sky, onClick, 248, 88, 42).At(198, 0),
            info.buffering = Kit.Waiting(1.3f).At(198, 0));
        info.ShowConnecting(false);
        return info;
    }

    public void SetText(string text) => textTMP.Text = text;
    public void ShowConnecting(bool show) => (button.Node.Active, buffering.Active) = (!show, show);
}
