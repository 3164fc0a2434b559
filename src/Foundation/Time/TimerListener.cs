namespace KestromModule.TimeUtility;

public sealed class TimerListener(int key, TimerEventType eventType, Action<DateTime, DateTime> callback)
{
    public readonly int key = key;
    public readonly TimerEventType eventType = eventType;
    /// <summary>Takes the timer's start and end.</summary>
    public readonly Action<DateTime, DateTime> callback = callback;
    /// <summary>The end was told; a new time arms it again.</summary>
    public bool isEventInvoked;
}
