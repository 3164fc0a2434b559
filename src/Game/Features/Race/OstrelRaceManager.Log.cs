using KestromPlatform.AnalyticsBase;
using Record;

namespace Fennoway.Game;

// What the collectors hear of the race.
public sealed partial class OstrelRaceManager
{
    /// <summary>Where: what led the player into it.</summary>
    public void JoinedLog(string where)
    {
        CurrentTier = Data?.LeaderboardData?.tier ?? CurrentTier;
        CurrentLane = MyItemData?.LaneNumber ?? CurrentLane;
        ProgressLog("Skelvane_in", where);
    }

    public void FinishedLog() => ProgressLog("Skelvane_finish", "-");
    /// <summary>The season has closed.</summary>
    public void EndedLog() => ProgressLog("Skelvane_ed", $"{CurrentSeasonClearLevelCount}");
    /// <summary>A new season has begun; the number is that of the one before.</summary>
    public void OpenedLog() => Send("Skelvane_open", CurrentSeasonNumber, "-", "-", "-", "-", "-", PlayerInfo.HighestClearedLevelIndex);

    public void ProgressLog(string eventName, string custom) => Send(eventName,
        CurrentSeasonNumber, CurrentTier, $"{CurrentLane}/{MaxLaneCount}", CurrentRank, CurrentSeasonRestartCount + 1, custom, PlayerInfo.HighestClearedLevelIndex);

    static void Send(string eventName, params object[] values)
    {
        AnalyticsHelper.LogEvent(eventName, values);
        if (Define.IsTesting) ColoredDebug.Log(string.Join(", ", values.Prepend(eventName)), DebugColor.Lime);
    }
}
