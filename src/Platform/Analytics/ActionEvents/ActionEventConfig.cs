namespace KestromPlatform.AnalyticsBase;

/// <summary>What the maker sets from afar for one counter.</summary>
public sealed class ActionEventConfig
{
    public string? key;
    /// <summary>From this value on, the counter counts as reached on the first day.</summary>
    public int cv30BoundaryValue;
}
