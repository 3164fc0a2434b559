using KestromPlatform.AnalyticsBase;

namespace KestromModule.CommonLog;

/// Tells when a screen is entered and left, and how many frames a second it had.
public sealed class PerformanceInfoLogger
{
    sealed class State
    {
        public int ConnectionOrder, MovementOrder;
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

    /// The how manieth run of the day this is.
    static int ConnectionOrder
    {
        get
        {
            var my = Run.Get<State>();
            if (my.ConnectionOrder == 0) my.ConnectionOrder = new DailyOrder("PERFORMANCE_INFO_LOGGER_CONNECTION_ORDER", "PERFORMANCE_INFO_LOGGER_CONNECTION_ORDER_DATE").Next();
            return my.ConnectionOrder;
        }
    }

    public void Enter()
    {
        if (isEntered) return;
        isEntered = true;
        Run.Get<State>().MovementOrder++;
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
        AnalyticsHelper.LogEvent("Performanceinfo", "movement", ConnectionOrder, Run.Get<State>().MovementOrder, movement, where, seconds, frameRate);
}
