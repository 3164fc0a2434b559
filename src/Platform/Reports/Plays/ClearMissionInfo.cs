namespace KestromModule.CommonLog;

/// <summary>How much there is of something that the level asks for.</summary>
public sealed record ClearMissionInfo(string Name, int Count);
