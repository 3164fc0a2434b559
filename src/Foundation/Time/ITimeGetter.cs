namespace KestromModule.TimeUtility;

/// Asks a source outside the device for the time.
public interface ITimeGetter
{
    /// Universal time; the jump seconds shift the clock of a developer's build.
    Task<(bool isSuccess, DateTime time, float jumpSeconds)> GetTime();
}
