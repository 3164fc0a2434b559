using KestromPlatform.AnalyticsBase;

namespace KestromModule.CommonLog;

/// <summary>Tells when a screen is entered and left, and how many frames a second it had. Nothing uses it yet.</summary>
public sealed class PerformanceInfoLogger
{
    sealed class State
    {
        public readonly Lazy<int> ConnectionOrder = new(() =>
            new DailyOrder("PERFORMANCE_INFO_LOGGER_CONNECTION_ORDER", "PERFORMANCE_INFO_LOGGER_CONNECTION_ORDER_DATE").Next());
        public int MovementOrder;
    }

    readonly string where;
    readonly RealWatch clock = new();
    int startFrameCount;
    bool isEntered;

    public PerformanceInfoLogger(string where)
    {
        this.where = where;
        Enter();
    }

    static State My => Run.Get<State>();

    public void Enter()
    {
        if (isEntered) return;
        isEntered = true;
        My.MovementOrder++;
        Send("Enter", "", "");
        clock.Restart();
        startFrameCount = Frame.Number;
    }

    public void Leave()
    {
        if (!isEntered) return;
        isEntered = false;
        Send("Leave", clock.Seconds(), LogText.Text((Frame.Number - startFrameCount) / clock.Elapsed.TotalSeconds));
    }

    void Send(string movement, string seconds, string frameRate) =>
        AnalyticsHelper.LogEvent("Performanceinfo", "movement", My.ConnectionOrder.Value, My.MovementOrder, movement, where, seconds, frameRate);
}
