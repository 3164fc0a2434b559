/*
 * Compares senders by AnalyticsType alone, with a hash that agrees; two nulls are equal, but null
 * differs from NONE.
 */
namespace KestromPlatform.AnalyticsBase;

/// <summary>One sender for each collector.</summary>
public sealed class AnalyticsSenderComparer : IEqualityComparer<IAnalyticsSender>
{
    public bool Equals(IAnalyticsSender? x, IAnalyticsSender? y) => x?.AnalyticsType == y?.AnalyticsType;
    public int GetHashCode(IAnalyticsSender sender) => (int)sender.AnalyticsType;
}
