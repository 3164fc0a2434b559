namespace KestromModule.Localization;

/// <summary>Shows itself anew in another language.</summary>
public interface ILocalizationListener
{
    void OnChangeLanguage(Language oldLanguage, Language newLanguage);
}
