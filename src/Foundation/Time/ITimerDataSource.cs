namespace KestromModule.TimeUtility;

/// <summary>Where the game keeps its timers, each under the number of its type.</summary>
public interface ITimerDataSource
{
    bool GetTimer(int key, out DateTime startTime, out DateTime endTime);
    void SaveTimer(int key, DateTime startTime, DateTime endTime);
    void ClearTimer(int key);
}
