namespace KestromModule.Localization;

/// Knows only what its owner gives it, and tells nobody of a change.
public class LoadOnlyLocalizationManager : BaseLocalizationManager
{
    protected override void OnChangeLanguage(Language oldLanguage, Language newLanguage) { }
}
