using Popups;

namespace Fennoway.Game;

// What is remembered of the race until the next start.
public sealed partial class OstrelRaceManager
{
    /// <summary>A new season begins its counts anew.</summary>
    public int CurrentSeasonNumber
    {
        get => SettingsStore.GetInt("RACE_CURRENT_SEASON_NUMBER");
        set
        {
            if (CurrentSeasonNumber < value)
            {
                (CurrentSeasonRestartCount, CurrentSeasonClearLevelCount) = (0, 0);
                OpenedLog();
            }
            SettingsStore.SetInt("RACE_CURRENT_SEASON_NUMBER", value);
        }
    }

    /// <summary>How many races of this season the player has behind them.</summary>
    public int CurrentSeasonRestartCount
    {
        get => SettingsStore.GetInt("RACE_CURRENT_SEASON_RESTART_COUNT");
        set => SettingsStore.SetInt("RACE_CURRENT_SEASON_RESTART_COUNT", value);
    }

    public int CurrentSeasonClearLevelCount
    {
        get => SettingsStore.GetInt("RACE_CURRENT_SEASON_CLEAR_LEVEL_COUNT");
        set => SettingsStore.SetInt("RACE_CURRENT_SEASON_CLEAR_LEVEL_COUNT", value);
    }

    public int CurrentTier { get => SettingsStore.GetInt("RACE_CURRENT_TIER"); set => SettingsStore.SetInt("RACE_CURRENT_TIER", value); }
    public int CurrentLane { get => SettingsStore.GetInt("RACE_CURRENT_LANE"); set => SettingsStore.SetInt("RACE_CURRENT_LANE", value); }
    public int CurrentRank { get => SettingsStore.GetInt("RACE_CURRENT_RANK"); set => SettingsStore.SetInt("RACE_CURRENT_RANK", value); }
    /// <summary>In the last race that has ended.</summary>
    public int FinishedRank { get => SettingsStore.GetInt("RACE_FINISHED_RANK"); set => SettingsStore.SetInt("RACE_FINISHED_RANK", value); }

    public static bool HaveEverSeenEnterPopup
    {
        get => BasePopupHandler.HaveEverSeen(nameof(OstrelRaceEnterPopup));
        set => BasePopupHandler.SetHaveEverSeen(nameof(OstrelRaceEnterPopup), value);
    }

    public static bool HaveEverSeenInputNamePopup
    {
        get => PrefsHelper.GetBool("OSTREL_HAVE_EVER_SEEN_INPUT_NAME_POPUP");
        set => PrefsHelper.SetBool("OSTREL_HAVE_EVER_SEEN_INPUT_NAME_POPUP", value);
    }

    /// <summary>The race itself was seen, and with it what it is about.</summary>
    public static bool HaveEverSeenTutorialPopup
    {
        get => PrefsHelper.GetBool("OSTREL_RACE_HAVE_EVER_SEEN_TUTORIAL");
        set => PrefsHelper.SetBool("OSTREL_RACE_HAVE_EVER_SEEN_TUTORIAL", value);
    }

    /// <summary>As a lane of the race was seen last; from there it drives on.</summary>
    public static int GetLastShownScore(int lane) => SettingsStore.GetInt(CachedRacerScoreKey(lane));
    public static void SetLastShownScore(int lane, int score) => SettingsStore.SetInt(CachedRacerScoreKey(lane), score);
    public static int GetLastShownRank(int lane) => SettingsStore.GetInt(CachedRacerRankKey(lane));
    public static void SetLastShownRank(int lane, int rank) => SettingsStore.SetInt(CachedRacerRankKey(lane), rank);

    static string CachedRacerScoreKey(int lane) => $"OstrelRaceManager_CachedRacerScore_{lane}";
    static string CachedRacerRankKey(int lane) => $"OstrelRaceManager_CachedRacerRank_{lane}";
}
