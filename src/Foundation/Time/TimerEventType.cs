namespace KestromModule.TimeUtility;

public enum TimerEventType { TimerAdded, TimerRunning, TimerEnd }
