namespace Tessaro.LevelEditor;

/// Levels as tables for other tools. Only their names are settled yet.
public sealed class LevelFileMaker(string savePath)
{
    readonly string _savePath = savePath;
    int _levelIndex;

    public void SetLevelIndex(int levelIndex) => _levelIndex = levelIndex;
    public string GetFileName() => string.Format("{0}/{1}.csv", _savePath, _levelIndex);
    public void SetTargetLevel(Level[] levels) { }
    public void Save() { }
}
