namespace KestromModule.Localization;

/// <summary>Knows only what its owner gives it, and tells nobody of a change. Nothing uses it yet.</summary>
public class LoadOnlyLocalizationManager : BaseLocalizationManager
{
    protected override void OnChangeLanguage(Language oldLanguage, Language newLanguage) { }
}
