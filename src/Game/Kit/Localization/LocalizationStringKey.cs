namespace KestromModule.Localization;

public readonly record struct LocalizationStringKey(Language language, string key)
{
    public override string ToString() => $"[{language}, {key}]";
}
