namespace KestromPlatform.AnalyticsVanth;

enum LogState
{
    PENDING = 0,
    /// <summary>On its way.</summary>
    SENDING = 1,
    /// <summary>The last try did not reach the service.</summary>
    FAILURE = 2,
}
