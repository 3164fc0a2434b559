namespace KestromModule.TimeUtility;

/// <summary>Asks a source outside the device for the time.</summary>
public interface ITimeGetter
{
    /// <summary>Universal time; the jump seconds shift the clock of a developer's build.</summary>
    Task<(bool isSuccess, DateTime time, float jumpSeconds)> GetTime();
}
