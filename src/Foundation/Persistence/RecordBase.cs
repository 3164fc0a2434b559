namespace KestromModule.Recorder;

/// <summary>A record that loads itself from a recorder, under a key of its own, and saves itself back. Nothing uses it yet.</summary>
public abstract class RecordBase<T>(IRecorder recorder) where T : class, new()
{
    T? record;

    public IRecorder Recorder { get; set; } = recorder;
    public T Record => record ??= Load();

    protected abstract string Key { get; }

    public virtual void Save() => Recorder.Set(Key, Record);
    public virtual T Load() => Recorder.Get<T?>(Key, null) ?? new T();
}
