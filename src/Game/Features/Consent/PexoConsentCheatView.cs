using KestromModule.CheatPad;

namespace KestromModule.PexoConsent;

/// Opens any window in which the player agrees, in any language.
public sealed class PexoConsentCheatView : Component
{
    DropDown windowDropdown = null!, languageDropdown = null!;

    public static Node Build() => Pad.View<PexoConsentCheatView>(view =>
    [
        Pad.Head("Open a window"),
        view.windowDropdown = Pad.Choice(Pad.Width),
        Pad.Head("Language of these windows"),
        view.languageDropdown = Pad.Choice(Pad.Width),
    ]);

    protected override void WhenCreated()
    {
        windowDropdown.Options.AddRange(Enum.GetNames<PexoConsentBehaviour.WindowType>());
        windowDropdown.ShowCaption();
    }
}
