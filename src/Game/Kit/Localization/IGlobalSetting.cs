namespace KestromModule.Localization;

/// <summary>What the components of all screens do by themselves.</summary>
public interface IGlobalSetting
{
    bool AutoInitializeComponent { get; }
    bool EnableChangeFontByComponent { get; }
    bool EnableChangeMaterialByComponent { get; }
}
