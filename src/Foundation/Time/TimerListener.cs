namespace KestromModule.TimeUtility;

public sealed class TimerListener(int key, TimerEventType eventType, Action<DateTime, DateTime> callback)
{
    public readonly int key = key;
    public readonly TimerEventType eventType = eventType;
    /// Takes the timer's start and end.
    public readonly Action<DateTime, DateTime> callback = callback;
    /// The end was told; a new time arms it again.
    public bool isEventInvoked;
}
