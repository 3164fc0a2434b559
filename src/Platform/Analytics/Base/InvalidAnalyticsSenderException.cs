namespace KestromPlatform.AnalyticsBase;

/// <summary>Nothing uses it yet.</summary>
public sealed class InvalidAnalyticsSenderException : Exception
{
    public InvalidAnalyticsSenderException() { }
    public InvalidAnalyticsSenderException(string message) : base(message) { }
    public InvalidAnalyticsSenderException(string message, Exception innerException) : base(message, innerException) { }
}
