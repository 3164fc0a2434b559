namespace KestromPlatform.Lumeth;

/// <summary>A list of the leaderboards, shared by all who read it.</summary>
public sealed class TimerCache<T>(TimeSpan expireTime, Func<Task<T?>> GetDataFunctionAsync) : Ostrel.TimerCache<T>(expireTime, GetDataFunctionAsync)
    where T : class
{
    protected override bool KeepsReservation => true;
}
