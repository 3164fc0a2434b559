namespace KestromPlatform.AnalyticsBase;

/// <summary>How long after the installation a counter speaks.</summary>
public enum ActionEventType
{
    /// <summary>For its own time limit.</summary>
    INST = 0,
    /// <summary>Always, and it begins anew each day.</summary>
    DAILY = 1,
    D7 = 2,
    D10 = 3,
    /// <summary>As long as the player has the game.</summary>
    LT = 4,
}
