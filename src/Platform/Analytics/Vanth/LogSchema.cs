namespace KestromPlatform.AnalyticsVanth;

/// <summary>An event that waits for the log service.</summary>
sealed record LogSchema(Guid LogSchemaId, DateTime TimeStamp, string EventName, OrderedDictionary<string, string> Log)
{
    public LogState State { get; set; }
    /// <summary>Those that the service has refused.</summary>
    public int TryCount { get; set; }
}
