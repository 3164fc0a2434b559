using Record;

namespace Popups;

/// <summary>What a won level brings: a few coins, and a step for the win streak. The player gets it when they are told of it, or, when they quit
/// before that, at the next start.</summary>
static class ClearBonus
{
    const int Coins = 10, CoinsOfHard = 20;
    /// <summary>The level's number, as long as it is owed.</summary>
    const string OwedKey = "OWED_CLEAR_BONUS";

    public static int Of(int levelIndex) => ThemeHelper.GetTheme(levelIndex).themeType == ThemeType.Hard ? CoinsOfHard : Coins;

    public static void Owe(int levelIndex) => SettingsStore.SetInt(OwedKey, levelIndex + 1);

    public static void Give(int levelIndex) => SettingsStore.Together(() =>
    {
        SettingsStore.Delete(OwedKey);
        RewardManager.GainReward(RewardInfo.Coin(Of(levelIndex)), "clearbonus");
        PlayerInfo.SetHighestAttempt(levelIndex);
        WinstreakManager.Instance.AddWinStreak();
    });

    public static void GiveOwed()
    {
        if (SettingsStore.GetInt(OwedKey) is > 0 and var level) Give(level - 1);
    }
}
