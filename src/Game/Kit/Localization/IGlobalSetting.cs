namespace KestromModule.Localization;

/// What the components of all screens do by themselves.
public interface IGlobalSetting
{
    bool AutoInitializeComponent { get; }
    bool EnableChangeFontByComponent { get; }
    bool EnableChangeMaterialByComponent { get; }
}
