namespace KestromModule.Localization;

/// <summary>All texts in all languages.</summary>
public sealed class LocalizationString
{
    readonly Dictionary<LocalizationStringKey, string> strings = [];

    public bool TryGetString(Language language, string key, out string message)
    {
        var found = strings.TryGetValue(new(language, key), out var text);
        message = text ?? key;
        return found;
    }

    public bool Has(Language language, string key) => strings.ContainsKey(new(language, key)) || strings.ContainsKey(new(Language.English, key));

    /// <summary>English stands in for what is not translated.</summary>
    public string GetString(Language language, string key, string defaultValue)
    {
        if (strings.TryGetValue(new(language, key), out var text) && text != "") return text;
        if (strings.TryGetValue(new(Language.English, key), out var english)) return english;
        Debugger.Error("LocalizationString Not Found: " + key);
        return defaultValue;
    }

    public void LoadStringInfosFromJson(string jsonText) => LoadStringInfos(Json.Read<List<LocalizationStringInfo>>(jsonText) ?? []);

    public void LoadStringInfos(IEnumerable<LocalizationStringInfo> infos)
    {
        List<Language> languages = [];
        foreach (var row in infos)
            if (row.key == nameof(Language)) languages.AddRange(row.values.Select(LanguageOf));
            else foreach (var (language, text) in languages.Zip(row.values)) Add(new(language, row.key), text);
    }

    public void ClearStringInfos() => strings.Clear();

    static Language LanguageOf(string name) => Enum.TryParse<Language>(name, out var language) ? language : Language.Unknown;

    void Add(LocalizationStringKey key, string text)
    {
        if (!strings.TryAdd(key, text)) Debugger.Error($"exception: stringKey: '{key}', there is such a text already, ");
    }
}
