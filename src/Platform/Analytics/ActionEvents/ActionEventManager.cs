namespace KestromPlatform.AnalyticsBase;

/// <summary>The lasting counters of what the player does, by their keys. Where nobody collects there are none, and nothing is counted.</summary>
public static class ActionEventManager
{
    sealed class State
    {
        public readonly OrderedDictionary<string, ActionEventBase> AllActionEvent = [];
        public string CoinInventoryId = "coin";
    }

    static State My => Run.Get<State>();

    /// <summary>What the wallet calls coins.</summary>
    public static string CoinInventoryId => My.CoinInventoryId;
    public static void SetCoinInventoryId(string inventoryId) => My.CoinInventoryId = inventoryId;

    public static void SetActionEvent(ActionEventBase actionEvent)
    {
        Debugger.Verbose($"call SetActionEvent !! :: add ActionEvent to allActionEvent (dict) : {Clock.RealSeconds}");
        My.AllActionEvent.Add(actionEvent.Key, actionEvent);
    }

    public static void SetActionEventConfigHelper(ActionEventConfigHelper helper)
    {
        Debugger.Verbose("call SetActionEventConfigHelper !! :: will ActionEventConfigHelper.Init()");
        helper.OnFetchComplete += OnReadyActionEventConfig;
        helper.Init();
    }

    public static void AddValue(string key, int value)
    {
        if (GetActionEvent(key) is { } counter) counter.SetValue(counter.Value + value);
    }

    public static void SetValue(string key, int value) => GetActionEvent(key)?.SetValue(value);

    public static ActionEventBase? GetActionEvent(string? key)
    {
        var all = My.AllActionEvent;
        if (key != null && all.TryGetValue(key, out var known)) return known;
        if (all.Count > 0) Log.Error("not contains ActionEvent Key : " + key);
        return null;
    }

    /// <summary>Once all are known.</summary>
    public static void BeforeSceneLoad()
    {
        Debugger.Verbose("ActionEventManager::BeforeSceneLoad");
        var all = My.AllActionEvent.Values;
        foreach (var daily in all.Where(counter => counter.Type == ActionEventType.DAILY)) PeriodicTimer.Add(TimeSpan.FromDays(1), daily.Reset);
        foreach (var counter in all) counter.Start();
        PeriodicTimer.Start();
    }

    static void OnReadyActionEventConfig(ActionEventConfigHelper helper)
    {
        Debugger.Verbose("OnReadyActionEventConfig !!");
        foreach (var config in helper.Configs)
        {
            Debugger.Verbose($"{config.key} : cv30BoundaryValue : {config.cv30BoundaryValue}");
            GetActionEvent(config.key)?.Config = config;
        }
    }
}
