using KestromModule.CheatPad;

namespace KestromModule.PexoConsent;

/// <summary>Opens any window in which the player agrees, in any language.</summary>
public sealed class PexoConsentCheatView : Component
{
    static readonly Language[] languages =
    [
        Language.English, Language.Japanese, Language.Chinese, Language.German, Language.Russian, Language.French, Language.Spanish,
        Language.Portuguese, Language.Italian,
    ];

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
        windowDropdown.Chosen += SelectWindow;
        Offer(languageDropdown, languages);
    }

    protected override void WhenEnabled() => ShowCurrent(languageDropdown, languages);

    static void SelectWindow(int type)
    {
        PexoConsentBehaviour.Instance.ShowWindow((PexoConsentBehaviour.WindowType)type);
        CheatPadManager.Instance.CloseCheatPad();
    }

    /// <summary>All windows speak the language of the game.</summary>
    internal static void Offer(DropDown choice, Language[] languages)
    {
        choice.Options.AddRange(languages.Select(language => $"{language}"));
        choice.Chosen += index =>
        {
            LocalizationHelper.ChangeLanguage(languages[index]);
            CheatPadManager.Instance.CloseCheatPad();
        };
    }

    internal static void ShowCurrent(DropDown choice, Language[] languages) =>
        choice.Value = Array.IndexOf(languages, LocalizationHelper.GetLanguage());
}
