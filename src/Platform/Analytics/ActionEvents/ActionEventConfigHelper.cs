namespace KestromPlatform.AnalyticsBase;

/// <summary>Where the counters' settings come from.</summary>
public abstract class ActionEventConfigHelper
{
    public abstract ActionEventConfig[] Configs { get; }
    /// <summary>They are there, or it is known that none will come.</summary>
    public abstract event Action<ActionEventConfigHelper> OnFetchComplete;
    public abstract void Init();
}
