using System.Globalization;
using System.Text.Json;
using Pexmora.Diagnostics;

namespace KestromModule.ConfigurationSystem;

/// <summary>Switches and numbers of the modules, from one file that the developers keep.</summary>
public static class Configuration
{
    public const string FileName = "kestrommodule.configuration";

    sealed class State { public Dictionary<string, object?>? Table; }

    static State My => Run.Get<State>();

    static Dictionary<string, object?> dictionary => My.Table ??= Load();

    /// <summary>A missing key keeps the first default that was asked.</summary>
    public static T Get<T>(string key, T defaultValue)
    {
        if (!IsTypeValid(typeof(T))) return defaultValue;
        if (dictionary.TryGetValue(key, out var value)) return Convert(key, value, defaultValue);
        dictionary[key] = defaultValue;
        return defaultValue;
    }

    /// <summary>The file is small: it is read at once and the task is complete.</summary>
    public static Task<T> GetAsync<T>(string key, T defaultValue)
    {
        if (!IsTypeValid(typeof(T))) return Task.FromResult(defaultValue);
        var start = Clock.RealSeconds;
        _ = dictionary;
        Debugger.Verbose($"Configuration LoadTime : {(float)(Clock.RealSeconds - start)}");
        return Task.FromResult(Get(key, defaultValue));
    }

    /// <summary>For this run; the file stays as it is.</summary>
    public static void Set<T>(string key, T value)
    {
        if (IsTypeValid(typeof(T))) dictionary[key] = value;
    }

    /// <summary>Reads the file anew and drops what was set.</summary>
    public static void LoadOrCreate() => My.Table = Load();

    static Dictionary<string, object?> Load()
    {
        const string file = $"config/{FileName}.json";
        var root = Resources.Json<JsonElement>(file);
        if (root.ValueKind is not (JsonValueKind.Object or JsonValueKind.Null or JsonValueKind.Undefined))
            Log.Error(root.GetRawText() + "을 json 역직렬화할 수 없습니다.");
        return Resources.Json<Dictionary<string, object?>>(file) ?? [];
    }

    static bool IsTypeValid(Type type)
    {
        if (type == typeof(bool) || type == typeof(int) || type == typeof(float) || type == typeof(string)) return true;
        Log.Error($"{type.Name}는 지원되지 않습니다! Dictionary의 기본 타입만 쓸 수 있습니다");
        return false;
    }

    static T Convert<T>(string key, object? value, T defaultValue)
    {
        if (value is T known) return known;
        try { return (T)System.Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture)!; }
        catch (Exception e) when (e is InvalidCastException or FormatException or OverflowException)
        {
            Log.Plain($"{typeof(T).Name}로 캐스팅에 실패했습니다 >> key : {key}, value : {value}");
            return defaultValue;
        }
    }
}
