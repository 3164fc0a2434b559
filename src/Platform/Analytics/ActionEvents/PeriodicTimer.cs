namespace KestromPlatform.AnalyticsBase;

/// <summary>Calls whoever wants to be called once in a period, also when the game was closed at its end.</summary>
public static class PeriodicTimer
{
    sealed class State { public readonly Dictionary<string, PeriodicCondition> Conditions = []; }

    static Dictionary<string, PeriodicCondition> conditions => Run.Get<State>().Conditions;

    public static void Add(TimeSpan period, Action callback)
    {
        var key = PeriodToKey(period);
        if (!conditions.TryGetValue(key, out var condition)) conditions[key] = condition = new PeriodicCondition(key, period);
        condition.OnTimeCallback += callback;
    }

    /// <summary>Without a period there is nothing to look after.</summary>
    public static void Start()
    {
        if (conditions.Count > 0) UpdateAsync().Forget();
    }

    static async Task UpdateAsync()
    {
        while (true)
        {
            foreach (var condition in conditions.Values.ToArray()) condition.Check();
            await Frame.Delay(10_000);
        }
    }

    static string PeriodToKey(TimeSpan period) => $"PC_{period.Days}_{period.Hours}_{period.Minutes}";
}
