namespace KestromPlatform.AnalyticsBase;

public sealed class InvalidAnalyticsSenderException : Exception
{
    public InvalidAnalyticsSenderException() { }
    public InvalidAnalyticsSenderException(string message) : base(message) { }
    public InvalidAnalyticsSenderException(string message, Exception innerException) : base(message, innerException) { }
}
