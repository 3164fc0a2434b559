namespace KestromPlatform.AnalyticsBase;

/// How long after the installation a counter speaks.
public enum ActionEventType
{
    /// For its own time limit.
    INST = 0,
    /// Always, and it begins anew each day.
    DAILY = 1,
    D7 = 2,
    D10 = 3,
    /// As long as the player has the game.
    LT = 4,
}
