using System.Text.Json;

namespace KestromModule.Utility;

/// Reads a value from a text among the game's files, or gives the default.
public sealed class JsonTextAssetLoader<T>(string path, T defaultInstance)
{
    public bool TryLoad(out T instance)
    {
        instance = defaultInstance;
        if (Resources.Text(path + ".json") is not { } text) return false;
        try
        {
            instance = Json.Read<T>(text) ?? defaultInstance;
            return true;
        }
        catch (JsonException)
        {
            ColoredDebug.Log("Json 전환에 실패했습니다. " + text, DebugColor.Red);
            return false;
        }
    }

    /// The game's files are written by its makers only.
    public void Save(T instance) => ColoredDebug.Log($"{path} can be saved in the editor only", DebugColor.Red);
}
