namespace KestromModule.Localization;

public interface ILocalizationManager
{
    void ChangeLanguage(Language language);
    Language GetLanguage();
    void AddListener(ILocalizationListener listener);
    void RemoveListener(ILocalizationListener listener);
    void Initialize();
    string GetString(string key);
    string GetString(string key, string defaultValue);
    bool TryGetString(string key, out string message);
    /// <summary>In the player's language, or in English, which stands in for it.</summary>
    bool HasString(string key);
}
