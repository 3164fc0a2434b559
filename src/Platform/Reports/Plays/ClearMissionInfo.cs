namespace KestromModule.CommonLog;

/// How much there is of something that the level asks for.
public sealed record ClearMissionInfo(string Name, int Count);
