using Popups;
using Record;

namespace Fennoway.Game;

/// <summary>Counts the levels won in a row. One that is lost, or given up, starts the count again.</summary>
public sealed class WinstreakManager : Singleton<WinstreakManager>
{
    public const int MaxWinStreak = 10;
    /// <summary>As the player counts.</summary>
    const int UnlockLevel = 8;
    const string CurrentKey = "CURRENT_WIN_STREAK_COUNT";
    const string ShownKey = "WIN_STREAK_LAST_SHOWN_PROGRESS";
    const string InterruptionKey = "WIN_STREAK_INTERRUPTION";

    /// <summary>What waits at the steps of the road.</summary>
    public static readonly IReadOnlyDictionary<int, RewardInfo> RewardTable = new Dictionary<int, RewardInfo>
    {
        [3] = RewardInfo.InfiniteHeart(15),
        [5] = RewardInfo.Coin(50),
        [7] = RewardInfo.Coin(100),
        [MaxWinStreak] = RewardInfo.InfiniteReadyExtraSlot(),
    };

    bool hasCheckedInterruption;

    public int CurrentWinStreak
    {
        get
        {
            CheckOnce();
            return PrefsHelper.GetInt(CurrentKey);
        }
        set => PrefsHelper.SetInt(CurrentKey, value);
    }

    /// <summary>Where the tyre stood last. From there it rolls on when the road is next seen.</summary>
    public int LastShownProgress { get => PrefsHelper.GetInt(ShownKey); set => PrefsHelper.SetInt(ShownKey, value); }

    public bool IsAvailableLevel => PlayerInfo.HighestOpenedLevelIndex + 1 >= UnlockLevel;
    public bool NeedShowOpenPopup => IsAvailableLevel && !BasePopupHandler.HaveEverSeen(nameof(WinstreakOpenPopup));
    /// <summary>Nothing counts before the player knows of it.</summary>
    public bool IsAvailable => IsAvailableLevel && !NeedShowOpenPopup;
    public bool IsMaxWinStreak => CurrentWinStreak >= MaxWinStreak;

    public void AddWinStreak()
    {
        if (IsAvailable && !IsMaxWinStreak) Change(CurrentWinStreak + 1);
    }

    public void FailWinStreak()
    {
        if (IsAvailable && CurrentWinStreak != 0) Change(0);
    }

    /// <summary>Set while a lost level may still go on, a game that was closed meanwhile ends the streak at the next start.</summary>
    public void SetCheckerForInterruptiveQuit(bool willSet)
    {
        CheckOnce();
        SettingsStore.SetInt(InterruptionKey, willSet ? 1 : 0);
    }

    void CheckOnce()
    {
        if (hasCheckedInterruption) return;
        hasCheckedInterruption = true;
        if (SettingsStore.GetInt(InterruptionKey) != 1) return;
        SettingsStore.Together(() =>
        {
            SetCheckerForInterruptiveQuit(false);
            FailWinStreak();
        });
    }

    public void OnAfterNextAnimation() => LastShownProgress = CurrentWinStreak;

    void Change(int streak) => (LastShownProgress, CurrentWinStreak) = (CurrentWinStreak, streak);
}
