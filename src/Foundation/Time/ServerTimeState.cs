namespace KestromModule.TimeUtility;

public enum ServerTimeState
{
    /// <summary>No confirmed time.</summary>
    Invalid,
    Valid,
    /// <summary>Fetching, nothing confirmed yet.</summary>
    Receiving,
    /// <summary>Fetching again while a confirmed time goes on.</summary>
    Updating,
}

public delegate void ServerTimeChanged(ServerTimeState state);
