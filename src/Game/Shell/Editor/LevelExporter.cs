namespace Tessaro.LevelEditor;

/// <summary>Reads levels from another folder than the game's. Nothing uses it yet.</summary>
public sealed class LevelExporter(string savePath)
{
    readonly string _savePath = savePath;

    public Level? Load(int levelIndex)
    {
        var file = Path.Combine(_savePath, $"{levelIndex + 1}.json");
        return File.Exists(file) ? LevelFile.Read(File.ReadAllText(file)).level : null;
    }
}
