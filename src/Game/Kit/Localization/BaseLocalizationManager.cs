namespace KestromModule.Localization;

/// <summary>Keeps the player's language and answers in it.</summary>
public abstract class BaseLocalizationManager : ILocalizationManager
{
    protected const string currentLanguageKey = "KESTROMMODULE_LOCALIZATION_LANGUAGE";

    readonly List<ILocalizationListener> listeners = [];
    protected readonly LocalizationString localizationString = new();
    protected Language currentLanguage = (Language)SettingsStore.GetInt(currentLanguageKey, (int)DeviceLanguage);

    static Language DeviceLanguage => Enum.TryParse<Language>(Device.Info.Language, out var language) ? language : Language.Unknown;

    public virtual Language GetLanguage() => currentLanguage;
    public virtual void AddListener(ILocalizationListener listener) => listeners.Add(listener);
    public virtual void RemoveListener(ILocalizationListener listener) => listeners.Remove(listener);
    public virtual void Initialize() => OnChangeLanguage(Language.Unknown, currentLanguage);

    public virtual void ChangeLanguage(Language newLanguage)
    {
        if (newLanguage == currentLanguage) return;
        var old = currentLanguage;
        currentLanguage = newLanguage;
        SettingsStore.SetInt(currentLanguageKey, (int)newLanguage);
        SettingsStore.Save();
        OnChangeLanguage(old, newLanguage);
    }

    protected virtual void OnChangeLanguage(Language oldLanguage, Language newLanguage)
    {
        if (oldLanguage == newLanguage) return;
        foreach (var listener in listeners.ToArray()) listener.OnChangeLanguage(oldLanguage, newLanguage);
    }

    public virtual string GetString(string key) => GetString(key, key);

    /// <summary>"\n" and "[newline]" in a text stand for a new line.</summary>
    public virtual string GetString(string key, string defaultValue) =>
        localizationString.GetString(GetLanguage(), key, defaultValue).Replace("\\n", "\n").Replace("[newline]", "\n");

    public virtual bool TryGetString(string key, out string message) => localizationString.TryGetString(GetLanguage(), key, out message);
    public virtual bool HasString(string key) => localizationString.Has(GetLanguage(), key);
}
