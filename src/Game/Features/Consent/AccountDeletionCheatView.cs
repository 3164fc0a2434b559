using KestromModule.CheatPad;

namespace KestromModule.PexoConsent;

/// Shows the popups around the end of an account in another language.
public sealed class AccountDeletionCheatView : Component
{
    DropDown accountDeletionLanguageDropdown = null!;

    public static Node Build() => Pad.View<AccountDeletionCheatView>(view =>
    [
        Pad.Head("Language of these popups"),
        view.accountDeletionLanguageDropdown = Pad.Choice(Pad.Width),
    ]);
}
