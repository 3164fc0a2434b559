namespace KestromModule.TimeUtility;

public enum ServerTimeState
{
    /// No confirmed time.
    Invalid,
    Valid,
    /// Fetching, nothing confirmed yet.
    Receiving,
    /// Fetching again while a confirmed time goes on.
    Updating,
}

public delegate void ServerTimeChanged(ServerTimeState state);
