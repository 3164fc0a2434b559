namespace KestromPlatform.AnalyticsBase;

/// Where the counters' settings come from.
public abstract class ActionEventConfigHelper
{
    public abstract ActionEventConfig[] Configs { get; }
    /// They are there, or it is known that none will come.
    public abstract event Action<ActionEventConfigHelper> OnFetchComplete;
    public abstract void Init();
}
