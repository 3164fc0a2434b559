namespace KestromPlatform.AnalyticsBase;

/// What the maker sets from afar for one counter.
public sealed class ActionEventConfig
{
    public string? key;
    /// From this value on, the counter counts as reached on the first day.
    public int cv30BoundaryValue;
}
