namespace KestromModule.Localization;

/// <summary>Knows all texts of the folder "localization".</summary>
public sealed class LoadAllLocalizationManager : BaseLocalizationManager
{
    public override void Initialize()
    {
        LoadResources();
        base.Initialize();
    }

    public void LoadResources()
    {
        foreach (var file in Directory.GetFiles(Resources.PathOf("localization"), "*.json").Order(StringComparer.Ordinal))
            localizationString.LoadStringInfos(Resources.Json<List<LocalizationStringInfo>>($"localization/{Path.GetFileName(file)}") ?? []);
    }
}
