using Tessaro;

namespace Record;

/// How far the player has come, and his switches for sound and notes.
public static class PlayerInfo
{
    const string HighestCleared = "HighestClearedLevelIndex";
    const string HighestAttempted = "HighestAttemptedLevelIndex";

    /// Counted from 0; -1 before the first level is cleared.
    public static int HighestClearedLevelIndex
    {
        get => SettingsStore.GetInt(HighestCleared, -1);
        set => SettingsStore.SetInt(HighestCleared, Math.Max(value, -1));
    }

    /// The highest level that has ended, cleared or failed.
    public static int HighestAttemptedLevelIndex
    {
        get => SettingsStore.GetInt(HighestAttempted);
        set => SettingsStore.SetInt(HighestAttempted, value);
    }

    /// The next level to play.
    public static int HighestOpenedLevelIndex => HighestClearedLevelIndex + 1;

    public static bool IsAllClear => HighestClearedLevelIndex >= LevelLoader.LevelSettings?.maxLevel - 1;

    public static bool EnableSfx { get => IsOn(nameof(EnableSfx)); set => Switch(nameof(EnableSfx), value); }
    public static bool EnableBgm { get => IsOn(nameof(EnableBgm)); set => Switch(nameof(EnableBgm), value); }
    public static bool EnableVibration { get => IsOn(nameof(EnableVibration), !Define.IsAndroid); set => Switch(nameof(EnableVibration), value); }
    public static bool EnableNotify { get => IsOn(nameof(EnableNotify)); set => Switch(nameof(EnableNotify), value); }

    public static void UpdateFirstTryLevel(int levelIndex) => SetHighestAttempt(levelIndex);

    public static void SetHighestAttempt(int levelIndex)
    {
        if (levelIndex > HighestAttemptedLevelIndex) HighestAttemptedLevelIndex = levelIndex;
    }

    public static bool IsFirstAttempt(int levelIndex) => HighestAttemptedLevelIndex < levelIndex;

    static bool IsOn(string key, bool fallback = true) => SettingsStore.GetInt(key, fallback ? 1 : 0) == 1;
    static void Switch(string key, bool on) => SettingsStore.SetInt(key, on ? 1 : 0);
}
