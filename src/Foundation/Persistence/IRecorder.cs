namespace KestromModule.Recorder;

/// Keeps values under text keys.
public interface IRecorder
{
    T Get<T>(string key, T defaultValue);
    /// Answers whether the value was stored.
    bool Set<T>(string key, T value);
    bool HasKey(string key);
    void DeleteKey(string key);
    void SaveAll();
    void DeleteAll();
}
