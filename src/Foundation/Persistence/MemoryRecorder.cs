using System.Globalization;
using KestromPlatform.Diagnostics;

namespace KestromModule.Recorder;

/// <summary>Keeps values for this run only.</summary>
public class MemoryRecorder : IRecorder
{
    protected Dictionary<string, object?> records { get; } = [];

    public virtual T Get<T>(string key, T defaultValue)
    {
        if (!records.TryGetValue(key, out var value)) return defaultValue;
        try
        {
            // Numbers may have come from JSON, which has only long and double.
            if (defaultValue is int or float) value = Convert.ChangeType(value, defaultValue.GetType(), CultureInfo.InvariantCulture);
            return (T)value!;
        }
        catch (Exception e)
        {
            Debugger.Verbose($"MemoryRecorder.Get: Invalid Type: {key}, {e.Message}");
            return defaultValue;
        }
    }

    public virtual bool Set<T>(string key, T value)
    {
        records[key] = value;
        return true;
    }

    public virtual bool HasKey(string key) => records.ContainsKey(key);
    public virtual void DeleteKey(string key) => records.Remove(key);
    public virtual void SaveAll() { }
    public virtual void DeleteAll() => records.Clear();
}
