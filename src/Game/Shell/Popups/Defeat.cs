using HeartSystem;

namespace Popups;

/// <summary>What a lost level costs: a heart and the win streak.</summary>
static class Defeat
{
    /// <summary>As long as the player may still play on. Whoever closes the game meanwhile has given up, and pays at the next start.</summary>
    public static void Owe(bool isOwed) => SettingsStore.Together(() =>
    {
        // Unlimited hearts may have ended by the next start.
        HeartManager.Instance.SetHeartCheckerForInterruptiveQuit(isOwed && !HeartManager.Instance.IsInfiniteHeart());
        WinstreakManager.Instance.SetCheckerForInterruptiveQuit(isOwed);
        SettingsStore.Save();
    });

    public static void Pay() => SettingsStore.Together(() =>
    {
        Owe(false);
        HeartManager.Instance.UseHeart(1);
        WinstreakManager.Instance.FailWinStreak();
    });
}
