using KestromModule.Utility;
using KestromPlatform.Diagnostics;

namespace KestromModule.Recorder;

/// <summary>Writes into the settings store. The kind of a value, and on reading the kind of the default, decides how it is kept:
/// a null default reads JSON.</summary>
public class PrefsRecorder : IRecorder
{
    public virtual T Get<T>(string key, T defaultValue)
    {
        if (!HasKey(key)) return defaultValue;
        try { return (T)Read<T>(key, defaultValue)!; }
        catch (Exception)
        {
            Debugger.Verbose($"PrefsRecorder.Get: Invalid Type. {typeof(T).FullName}");
            return defaultValue;
        }
    }

    static object? Read<T>(string key, object? defaultValue) => defaultValue switch
    {
        int number => SettingsStore.GetInt(key, number),
        bool flag => SettingsStore.GetInt(key, flag ? 1 : 0) == 1,
        float number => SettingsStore.GetFloat(key, number),
        string text => SettingsStore.GetString(key, text),
        DateTime date => SettingsStore.GetString(key, date.ToExactString()).ToExactDateTime(),
        _ => Json.Read<T>(SettingsStore.GetString(key)),
    };

    public virtual bool Set<T>(string key, T value)
    {
        try { Write(key, value); }
        catch (Exception)
        {
            Debugger.Verbose($"PrefsRecorder.Set: Invalid Type. {typeof(T).FullName}");
            return false;
        }
        return true;
    }

    static void Write(string key, object? value)
    {
        switch (value)
        {
            case int number: SettingsStore.SetInt(key, number); break;
            case bool flag: SettingsStore.SetInt(key, flag ? 1 : 0); break;
            case float number: SettingsStore.SetFloat(key, number); break;
            case string text: SettingsStore.SetString(key, text); break;
            case DateTime date: SettingsStore.SetString(key, date.ToExactString()); break;
            default: SettingsStore.SetString(key, Json.Write(value)); break;
        }
    }

    public virtual bool HasKey(string key) => SettingsStore.Has(key);
    public virtual void DeleteKey(string key) => SettingsStore.Delete(key);
    public virtual void SaveAll() => SettingsStore.Save();
    /// <summary>Empties the whole store, whoever wrote into it.</summary>
    public virtual void DeleteAll() => SettingsStore.DeleteAll();
}
