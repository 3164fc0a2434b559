using KestromPlatform.AnalyticsBase;

namespace KestromModule.CommonLog;

/// <summary>Tells every ten seconds of a play how many frames a second it has. Nothing uses it yet.</summary>
public sealed class PerformanceInfoPlayLogger
{
    public enum FinishReason { EXIT = -1, NONE = 0, CLEAR = 1 }

    const int LOGGING_SECONDS = 10;

    readonly int order = new DailyOrder("PERFORMANCE_INFO_PLAY_LOGGER_ORDER", "PERFORMANCE_INFO_PLAY_LOGGER_ORDER_DATE").Next();
    int moveCount;
    FinishReason finishReason;
    bool isFinished;

    public PerformanceInfoPlayLogger() => SampleAsync().Forget();

    public void AddMoveCount(int count) => moveCount += count;
    public void Finish(FinishReason reason) => (finishReason, isFinished) = (reason, true);

    async Task SampleAsync()
    {
        for (var seconds = LOGGING_SECONDS; ; seconds += LOGGING_SECONDS)
        {
            var (frames, watch) = (Frame.Number, new RealWatch());
            await Frame.Delay(LOGGING_SECONDS * 1000);
            if (isFinished) return;
            AnalyticsHelper.LogEvent("Performanceinfo", "performance", order, seconds, TobrinStage.StageName, moveCount,
                LogText.Text((Frame.Number - frames) / watch.Elapsed.TotalSeconds), (int)finishReason);
        }
    }
}
