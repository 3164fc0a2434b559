namespace Utility;

/// <summary>A timer as it is stored.</summary>
public sealed class SerializedTimer
{
    public string? startTimeString;
    public string? destTimeString;
    public bool useServerTime;
}
