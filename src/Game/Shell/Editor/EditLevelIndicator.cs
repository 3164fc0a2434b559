namespace Tessaro.LevelEditor;

/// <summary>Tells the play page which level the editor was left with.</summary>
public sealed class EditLevelIndicator : Component
{
    public int LevelIndex => SettingsStore.GetInt(Constants.LevelIndexPrefsKey);
}
