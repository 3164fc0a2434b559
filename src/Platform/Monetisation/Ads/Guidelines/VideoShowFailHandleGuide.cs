using KestromModule.Recorder;
using KestromPlatform.AnalyticsBase;
using Pexmora.Promotion;

namespace KestromPlatform.Promotion.Guidelines;

/// <summary>Counts the videos that could not be shown, for each place that offers one.</summary>
public static class VideoShowFailHandleGuide
{
    public const int MaxFailCountOnThisTry = 2;
    const string LastTimeRewardGrantedKey = "PromotionGuidelines_VideoShowFailHandleGuide_LastTimeRewardGranted";

    sealed class State
    {
        public readonly Dictionary<string, int> FailCountWithZone = [];
        /// <summary>Of the place where one failed last.</summary>
        public int FailCount;
    }

    static readonly PrefsRecorder Recorder = new();

    static State My => Run.Get<State>();

    public static void RecordVideoShowResult(Video.Result result, string zone)
    {
        if (result == Video.Result.USER_CANCELED) return;
        if (result == Video.Result.COMPLETE_SHOW)
        {
            ResetFailCount();
            return;
        }
        AddFailCount(zone);
        AnalyticsHelper.LogEvent("VideoShowFail", zone, My.FailCount);
    }

    public static void ResetFailCount()
    {
        My.FailCountWithZone.Clear();
        My.FailCount = 0;
    }

    public static void AddFailCount(string zone) => My.FailCount = My.FailCountWithZone[zone] = GetFailCount(zone) + 1;
    public static int GetFailCount(string zone) => My.FailCountWithZone.GetValueOrDefault(zone);
    public static bool IsVideoButtonEnabled(string zone) => GetFailCount(zone) < MaxFailCountOnThisTry;

    /// <summary>Whoever wanted to see some in vain may get the reward as a present, once a day.</summary>
    public static bool IsRewardNeed() =>
        My.FailCount >= MaxFailCountOnThisTry && Recorder.Get(LastTimeRewardGrantedKey, DateTime.MinValue).Date != ClientTime.GetLocalTime().Date;

    public static void RecordAfterFailRewardGranted()
    {
        Recorder.Set(LastTimeRewardGrantedKey, ClientTime.GetLocalTime());
        Recorder.SaveAll();
    }
}
