using KestromModule.CheatPad;

namespace KestromModule.PexoConsent;

/// <summary>Shows the popups around the end of an account in another language.</summary>
public sealed class AccountDeletionCheatView : Component
{
    static readonly Language[] accountDeletionLanguages = [Language.English, Language.Korean, Language.Japanese];

    DropDown accountDeletionLanguageDropdown = null!;

    public static Node Build() => Pad.View<AccountDeletionCheatView>(view =>
    [
        Pad.Head("Language of these popups"),
        view.accountDeletionLanguageDropdown = Pad.Choice(Pad.Width),
    ]);

    protected override void WhenCreated() => PexoConsentCheatView.Offer(accountDeletionLanguageDropdown, accountDeletionLanguages);
    protected override void WhenEnabled() => PexoConsentCheatView.ShowCurrent(accountDeletionLanguageDropdown, accountDeletionLanguages);
}
