using System.Diagnostics.CodeAnalysis;

namespace Fennoway.Engine;

/// <summary>The player's values by key: whole numbers, real numbers and texts. Any thread may read and write.
/// A value of another kind counts as missing. Changes reach the disk on Save, from time to time, and at a normal end.</summary>
public static class SettingsStore
{
    internal sealed class State() : ValueTable("settings", isSecret: false);

    static State My => Run.Get<State>();

    public static int GetInt(string key, int fallback = 0) => My.Get(key, fallback);
    public static float GetFloat(string key, float fallback = 0) => My.Get(key, fallback);
    [return: NotNullIfNotNull(nameof(fallback))]
    public static string? GetString(string key, string? fallback = "") => My.Get(key, fallback);
    /// <summary>What a text stands for; none where there is no text. One that cannot be read is told, laid aside, and counts as missing from then
    /// on.</summary>
    public static T? Read<T>(string key, Func<string, T?> read)
    {
        if (GetString(key) is not { Length: > 0 } text) return default;
        try
        {
            return read(text);
        }
        catch (Exception e)
        {
            Log.Error($"What is stored as {key} cannot be read ({e.GetType().Name}). It is kept as {key}.broken");
            SetString(key + ".broken", text);
            Delete(key);
            return default;
        }
    }

    /// <summary>Whatever kind it is; null where there is none.</summary>
    public static object? GetAny(string key) => My.Get<object?>(key, null);
    public static void SetInt(string key, int value) => My.Set(key, value);
    public static void SetFloat(string key, float value) => My.Set(key, value);
    public static void SetString(string key, string? value) => My.Set(key, value ?? "");
    public static bool Has(string key) => My.Has(key);
    public static void Delete(string key) => My.Delete(key);
    public static void DeleteAll() => My.DeleteAll();
    /// <summary>What it changes reaches the disk as a whole or not at all: a save that it asks for comes at its end.</summary>
    public static void Together(Action change) => My.Together(change);
    /// <summary>Returns when everything is on the disk.</summary>
    public static void Save()
    {
        My.Save();
        SecretStore.Save();
    }

    /// <summary>False while the disk takes nothing.</summary>
    public static bool IsKept => !Run.Get<Unsaved>().HasAny;
}
