namespace Tessaro.LevelEditor;

/// Tells the play page which level the editor was left with.
public sealed class EditLevelIndicator : Component
{
    public int LevelIndex => SettingsStore.GetInt(Constants.LevelIndexPrefsKey);
}
