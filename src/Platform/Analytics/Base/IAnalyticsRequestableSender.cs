namespace KestromPlatform.AnalyticsBase;

/// Sends its events in batches.
public interface IAnalyticsRequestableSender : IAnalyticsSender
{
    /// Milliseconds between two of them.
    int Interval { set; }
    int RequestCountAtOnce { set; }
}
