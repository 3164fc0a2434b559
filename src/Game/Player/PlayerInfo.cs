using Tessaro;

namespace Record;

/// <summary>How far the player has come, and their switches for sound and notes.</summary>
public static class PlayerInfo
{
    const string HighestCleared = "HighestClearedLevelIndex";
    const string HighestAttempted = "HighestAttemptedLevelIndex";

    /// <summary>Counted from 0; -1 before the first level is cleared.</summary>
    public static int HighestClearedLevelIndex
    {
        get => SettingsStore.GetInt(HighestCleared, -1);
        set => SettingsStore.SetInt(HighestCleared, Math.Max(value, -1));
    }

    /// <summary>The highest level that has ended, cleared or failed.</summary>
    public static int HighestAttemptedLevelIndex
    {
        get => SettingsStore.GetInt(HighestAttempted);
        set => SettingsStore.SetInt(HighestAttempted, value);
    }

    /// <summary>The next level to play.</summary>
    public static int HighestOpenedLevelIndex => HighestClearedLevelIndex + 1;

    public static bool IsAllClear => HighestClearedLevelIndex >= LevelLoader.LevelSettings?.maxLevel - 1;

    public static bool EnableSfx { get => PrefsHelper.GetBool(nameof(EnableSfx), true); set => PrefsHelper.SetBool(nameof(EnableSfx), value); }
    public static bool EnableBgm { get => PrefsHelper.GetBool(nameof(EnableBgm), true); set => PrefsHelper.SetBool(nameof(EnableBgm), value); }
    public static bool EnableVibration { get => PrefsHelper.GetBool(nameof(EnableVibration), !Define.IsAndroid); set => PrefsHelper.SetBool(nameof(EnableVibration), value); }
    public static bool EnableNotify { get => PrefsHelper.GetBool(nameof(EnableNotify), true); set => PrefsHelper.SetBool(nameof(EnableNotify), value); }

    public static void UpdateFirstTryLevel(int levelIndex) => SetHighestAttempt(levelIndex);

    public static void SetHighestAttempt(int levelIndex)
    {
        if (levelIndex > HighestAttemptedLevelIndex) HighestAttemptedLevelIndex = levelIndex;
    }

    public static bool IsFirstAttempt(int levelIndex) => HighestAttemptedLevelIndex < levelIndex;
}
