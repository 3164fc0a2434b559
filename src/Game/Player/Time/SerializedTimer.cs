namespace Utility;

/// A timer as it is stored.
public sealed class SerializedTimer
{
    public string? startTimeString;
    public string? destTimeString;
    public bool useServerTime;
}
