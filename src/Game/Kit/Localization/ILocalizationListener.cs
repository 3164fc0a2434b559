namespace KestromModule.Localization;

/// Shows itself anew in another language.
public interface ILocalizationListener
{
    void OnChangeLanguage(Language oldLanguage, Language newLanguage);
}
