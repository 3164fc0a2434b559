namespace Tessaro.LevelEditor;

/// <summary>Levels as tables for other tools. Only their names are settled yet. Nothing uses it yet.</summary>
public sealed class LevelFileMaker(string savePath)
{
    readonly string _savePath = savePath;
    int _levelIndex;

    public void SetLevelIndex(int levelIndex) => _levelIndex = levelIndex;
    public string GetFileName() => $"{_savePath}/{_levelIndex}.csv";
    public void SetTargetLevel(Level[] levels) { }
    public void Save() { }
}
