using System.Text.Json;

namespace KestromModule.Utility;

/// <summary>Reads a value from a text among the game's files, or gives the default. Nothing uses it yet.</summary>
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

    /// <summary>The game's files are written by its makers only.</summary>
    public void Save(T instance) => ColoredDebug.Log($"{path} can be saved in the editor only", DebugColor.Red);
}
