using KestromModule.TimeUtility;

namespace Fennoway.Tests.Foundation;

public sealed class TimerManagerTests : IDisposable
{
    sealed class Store : Dictionary<int, (DateTime Start, DateTime End)>, ITimerDataSource
    {
        public bool GetTimer(int key, out DateTime startTime, out DateTime endTime)
        {
            var isStored = TryGetValue(key, out var timer);
            (startTime, endTime) = timer;
            return isStored;
        }

        public void SaveTimer(int key, DateTime startTime, DateTime endTime) => this[key] = (startTime, endTime);
        public void ClearTimer(int key) => Remove(key);
    }

    static readonly TimerType Party = new(7, "Party");

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_timer_is_extended_and_its_end_is_told_once()
    {
        var timers = TimerManager.Instance;
        timers.Initialize(new Store());
        var events = new List<string>();
        foreach (var kind in Enum.GetValues<TimerEventType>()) timers.AddListener(Party, kind, (start, end) => events.Add($"{kind} {(end - start).TotalSeconds}"));
        timers.RemoveListener(Party, timers.AddListener(Party, TimerEventType.TimerEnd, (_, _) => events.Add("never")));
        host.Step(0.4);

        timers.AddTimerSecond(Party, 5);
        timers.AddTimerSecond(Party, 5);
        host.Step(1);
        Assert.True(timers.IsRunning(Party));
        host.Steps(3, seconds: 10);

        Assert.Equal(["TimerAdded 5", "TimerAdded 10", "TimerRunning 10", "TimerEnd 10"], events);
        Assert.False(timers.IsRunning(Party));
        Assert.Equal(default, timers.GetEndTime(Party));
    }
}
