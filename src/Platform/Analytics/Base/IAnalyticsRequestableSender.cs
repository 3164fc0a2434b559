namespace KestromPlatform.AnalyticsBase;

/// <summary>Sends its events in batches.</summary>
public interface IAnalyticsRequestableSender : IAnalyticsSender
{
    /// <summary>Milliseconds between two of them.</summary>
    int Interval { set; }
    int RequestCountAtOnce { set; }
}
