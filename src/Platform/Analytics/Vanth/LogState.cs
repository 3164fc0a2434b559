namespace KestromPlatform.AnalyticsVanth;

enum LogState
{
    PENDING = 0,
    /// On its way.
    SENDING = 1,
    /// The last try did not reach the service.
    FAILURE = 2,
}
