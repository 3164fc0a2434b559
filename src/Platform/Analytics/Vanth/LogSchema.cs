namespace KestromPlatform.AnalyticsVanth;

/// An event that waits for the log service.
sealed record LogSchema(Guid LogSchemaId, DateTime TimeStamp, string EventName, OrderedDictionary<string, string> Log)
{
    public LogState State { get; set; }
    /// Those that the service has refused.
    public int TryCount { get; set; }
}
