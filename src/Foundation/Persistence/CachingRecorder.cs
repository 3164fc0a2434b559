namespace KestromModule.Recorder;

/// <summary>Reads each key of another recorder once. What others write there later stays unseen.</summary>
public class CachingRecorder(IRecorder mainRecorder) : IRecorder
{
    public IRecorder MainRecorder { get; } = mainRecorder;
    public MemoryRecorder CacheRecorder { get; } = new();

    public T Get<T>(string key, T defaultValue)
    {
        if (CacheRecorder.HasKey(key)) return CacheRecorder.Get(key, defaultValue);
        if (!MainRecorder.HasKey(key)) return defaultValue;
        var value = MainRecorder.Get(key, defaultValue);
        CacheRecorder.Set(key, value);
        return value;
    }

    public bool Set<T>(string key, T value) => MainRecorder.Set(key, value) && CacheRecorder.Set(key, value);

    public bool HasKey(string key) => CacheRecorder.HasKey(key) || MainRecorder.HasKey(key);

    public void DeleteKey(string key)
    {
        CacheRecorder.DeleteKey(key);
        MainRecorder.DeleteKey(key);
    }

    public void SaveAll() => MainRecorder.SaveAll();

    public void DeleteAll()
    {
        CacheRecorder.DeleteAll();
        MainRecorder.DeleteAll();
    }
}
