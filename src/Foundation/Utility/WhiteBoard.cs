using Pexmora;

namespace KestromModule.Utility;

/// <summary>Where one part of the interface finds another by name.</summary>
public sealed class WhiteBoard : Singleton<WhiteBoard>
{
    readonly Dictionary<string, Node> boards = [];

    public void Write(string key, Node value) => boards[key] = value;
    public void Erase(string key) => boards.Remove(key);
    public Node? Read(string key) => boards.GetValueOrDefault(key);
    public T? Read<T>(string key) where T : class => Read(key).OrNull()?.Get<T>();
}
