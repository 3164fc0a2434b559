namespace KestromModule.Recorder;

/// <summary>Keeps values under text keys.</summary>
public interface IRecorder
{
    T Get<T>(string key, T defaultValue);
    /// <summary>Answers whether the value was stored.</summary>
    bool Set<T>(string key, T value);
    bool HasKey(string key);
    void DeleteKey(string key);
    void SaveAll();
    void DeleteAll();
}
