/*
 * Passes calls on to one AnalyticsManager, which the first call that needs it creates and keeps in
 * the run's state. The LogEvent overloads differ in how they wrap the values and meet in the one
 * that takes EventParameters. Senders have to be added before events or properties are told: the
 * manager hands these to the senders it has at that moment and doesn't repeat them for later ones.
 * An event that finds no sender still answers true.
 */
namespace KestromPlatform.AnalyticsBase;

/// <summary>The one way to tell collectors what happens. Each call answers whether the event went its way.</summary>
public static class AnalyticsHelper
{
    sealed class State { public AnalyticsManager? Manager; }

    /// <summary>
    /// Creating the manager also registers it as a listener, so it hears of pause and quit from its
    /// first use on.
    /// </summary>
    static AnalyticsManager analyticsManager => Run.Get<State>().Manager ??= new AnalyticsManager();

    public static int SenderCount => analyticsManager.SenderCount;
    /// <summary>Where nobody does, nothing is counted or kept for it either.</summary>
    public static bool IsCollecting => AnalyticsManager.IsCollecting;
    public static bool AddSender(IAnalyticsSender sender) => analyticsManager.AddSender(sender);
    public static bool RemoveSender(IAnalyticsSender sender) => analyticsManager.RemoveSender(sender);
    /// <summary>
    /// Reaches those senders already added that are IAnalyticsRequestableSender, so call it after
    /// AddSender.
    /// </summary>
    public static void SetLogInterval(int millisecond) => analyticsManager.SetLogInterval(millisecond);
    public static void SetLogCountAtOnce(int count) => analyticsManager.SetLogCountAtOnce(count);
    public static void BindEvents() => analyticsManager.BindEvents();

    public static string GetUserProperty(string key, ANALYTICS_TYPE analyticsType) => analyticsManager.GetUserProperty(key, analyticsType);
    /// <summary>
    /// Null is stored as an empty text, and characters in the key other than letters, digits and
    /// underscore become underscores.
    /// </summary>
    public static void SetUserProperty(string key, string? value) => analyticsManager.SetUserProperty(key, value);

    /// <summary>The values get their names from each collector.</summary>
    public static bool LogEvent(string eventName, params object?[] ps) => LogEvent(eventName, Constants.DEFAULT_ANALYTICS_TYPE, ps);

    public static bool LogEvent(string eventName, ANALYTICS_TYPE analyticsType, params object?[] ps) =>
        LogEvent(eventName, analyticsType, new EventParameters().SetValues(ps));

    public static bool LogEvent(string eventName, ANALYTICS_TYPE analyticsType, IReadOnlyDictionary<string, string?> ps) =>
        LogEvent(eventName, analyticsType, EventParameters.CreateFromStringDict(ps));

    /// <summary>
    /// Null parameters and missing consent are refused with false.
    /// </summary>
    public static bool LogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters? eventParameters) =>
        analyticsManager.LogEvent(eventName, analyticsType, eventParameters);

    public static bool LogItemUse(string item, int count, int total, string? where, float unitPrice) =>
        analyticsManager.LogItemUse(item, count, total, where, unitPrice);
    public static bool LogItemBuy(string item, int count, int total, string? where, float unitPrice) =>
        analyticsManager.LogItemBuy(item, count, total, where, unitPrice);
    public static bool LogItemEarn(string item, int count, int total, string? where, float unitPrice) =>
        analyticsManager.LogItemEarn(item, count, total, where, unitPrice);

    /// <summary>
    /// Starts and ends have to alternate; one out of turn answers false and sends no event.
    /// </summary>
    public static bool StartStageEvent(string? stage, int level) => analyticsManager.StartStageEvent(stage, level);
    public static bool EndStageEvent(bool state, int starCount, float narrowness, int level) =>
        analyticsManager.EndStageEvent(state, starCount, narrowness, level);

    public static bool LogAccountDeleteSucceed(string? loginBridgeToken) => analyticsManager.LogAccountDeleteSucceed(loginBridgeToken);
    public static bool LogAccountDeleteFailed(string? reason) => analyticsManager.LogAccountDeleteFailed(reason);
}
