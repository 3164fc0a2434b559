/*
 * Keeps the list of senders and brings each event to those whose type fits the mask. LogEvent
 * checks parameters and consent, cleans the name, converts the parameters and lets Send build them
 * for each sender. On the main thread the sender gets the event at once; from another thread it
 * waits in AnalyticsInfos until the app returns from a pause or quits. While the game quits on
 * iOS, BackupHandler stores the event for the next start instead.
 */
using System.Collections.Concurrent;
using KestromPlatform.Base;

namespace KestromPlatform.AnalyticsBase;

/// <summary>Hands each event to the collectors that it is meant for, if the player lets it.</summary>
public sealed partial class AnalyticsManager : IApplicationEventListener
{
    sealed class State
    {
        /// <summary>In the order of their coming.</summary>
        public readonly List<IAnalyticsSender> Senders = [];
        /// <summary>
        /// Concurrent because threads other than the main one add to it while
        /// RestoreSavedAnalyticsInfos empties it.
        /// </summary>
        public readonly ConcurrentQueue<AnalyticsInfo> AnalyticsInfos = new();
    }

    /// <summary>
    /// Senders are the same when their AnalyticsType is, so two of type NONE can't be added
    /// together.
    /// </summary>
    static readonly AnalyticsSenderComparer SameCollector = new();

    static State My => Run.Get<State>();

    public AnalyticsManager() => ApplicationEventHelper.AddListener(this);

    public int callbackOrder => 0;
    public int SenderCount => My.Senders.Count;
    public static bool IsCollecting => My.Senders.Exists(sender => sender.AnalyticsType != ANALYTICS_TYPE.NONE);

    /// <summary>False where that collector has a sender already.</summary>
    public bool AddSender(IAnalyticsSender sender)
    {
        if (My.Senders.Contains(sender, SameCollector)) return false;
        My.Senders.Add(sender);
        return true;
    }

    /// <summary>
    /// Goes by type, so any sender object of that type removes the known one.
    /// </summary>
    public bool RemoveSender(IAnalyticsSender sender) => My.Senders.RemoveAll(known => SameCollector.Equals(known, sender)) > 0;

    /// <summary>
    /// Reaches the senders there are now; one added later keeps its own interval.
    /// </summary>
    public void SetLogInterval(int millisecond)
    {
        foreach (var sender in My.Senders.OfType<IAnalyticsRequestableSender>()) sender.Interval = millisecond;
    }

    public void SetLogCountAtOnce(int count)
    {
        foreach (var sender in My.Senders.OfType<IAnalyticsRequestableSender>()) sender.RequestCountAtOnce = count;
    }

    public string GetUserProperty(string key, ANALYTICS_TYPE analyticsType)
    {
        // The first fitting sender in the order of adding answers for the whole mask.
        if (SendersOf(analyticsType).FirstOrDefault() is { } sender) return sender.GetUserProperty(key);
        Debugger.Verbose($"AnalyticsManager.GetUserProperty::No sender - {key}, analyticsType : {analyticsType}");
        return "";
    }

    public void SetUserProperty(string key, string? value, ANALYTICS_TYPE analyticsType = ANALYTICS_TYPE.ALL)
    {
        if (IsConsentMissing)
        {
            Debugger.Verbose("AnalyticsManager.SetUserProperty:: EU/US users who don't consent can not use SetUserProperty");
            return;
        }
        // Bad characters are reported here and replaced below: level-up becomes level_up.
        Debugger.Assert(AnalyticsUtils.IsAlphanumericOrUnderscore(key), "UserPropertyKey must contain only alphanumeric or underscore, key : " + key);
        Debugger.Assert(value != null, "UserProperty value should not be null");
        try
        {
            foreach (var sender in SendersOf(analyticsType)) sender.SetUserProperty(AnalyticsUtils.Convert2AlphanumericOrUnderscore(key), value ?? "");
        }
        catch (Exception e)
        {
            Debugger.Verbose("LogEvent::" + e.Message);
        }
    }

    /// <summary>True when the event went its way, even if nobody collects it.</summary>
    public bool LogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters? eventParameters)
    {
        if (!IsOkToSendLogEvent(eventName, analyticsType, eventParameters)) return false;
        try
        {
            Debugger.Verbose($"AnalyticsManager.LogEvent: START {eventName}, {analyticsType}");
            eventName = CheckEventName(eventName);
            eventParameters!.CheckAndConvert();
            // Send catches what a sender throws, so true doesn't prove that a collector took the
            // event.
            foreach (var sender in SendersOf(analyticsType)) Send(sender, eventName, eventParameters);
            return true;
        }
        catch (Exception e)
        {
            Debugger.Verbose($"LogEvent::{e.Message}, {e.StackTrace}");
            return false;
        }
    }

    /// <summary>Where the law asks for the player's yes, nothing is told before it.</summary>
    internal static bool IsConsentMissing => Platform.IsNeedTargetingAdsAgree() && !Platform.IsTOSAgreed;

    /// <summary>
    /// A sender passes when its type has no bit outside the mask. With the default mask 1 + 2 + 4 =
    /// 7, Firebase (4) leaves 0 and passes, AppsFlyer (8) leaves 8 and doesn't; NONE (0) passes
    /// every mask. The array is a copy, so a sender that adds or removes senders while it sends
    /// doesn't break the loop.
    /// </summary>
    static IEnumerable<IAnalyticsSender> SendersOf(ANALYTICS_TYPE mask) =>
        My.Senders.Where(sender => (sender.AnalyticsType & ~mask) == 0).ToArray();

    static bool IsOkToSendLogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters? eventParameters)
    {
        Debugger.Assert(eventParameters != null, "AnalyticsManager.LogEvent:: eventParameters is null " + eventName);
        if (eventParameters == null) return false;
        if (IsConsentMissing)
        {
            Debugger.Verbose("AnalyticsManager.LogEvent:: EU/US users who don't consent can not use SetUserProperty");
            return false;
        }
        // Consent is checked before this, so an event without it isn't stored for the next start
        // either. A stored one still answers false.
        if (!BackupHandler.CanOccurCrash) return true;
        Debugger.Verbose("AnalyticsManager.LogEvent::Stop to send a log due to a crash and backup log for Retry SendLog when restart app");
        BackupHandler.BackupLogEvent(eventName, analyticsType, eventParameters);
        return false;
    }

    static string CheckEventName(string eventName)
    {
        Debugger.Assert(AnalyticsUtils.IsAlphanumericOrUnderscore(eventName), "eventName must contain only alphanumeric or underscore, eventName : " + eventName);
        return AnalyticsUtils.Convert2AlphanumericOrUnderscore(eventName);
    }

    /// <summary>One that fails keeps the event from its own collector only.</summary>
    static void Send(IAnalyticsSender sender, string eventName, EventParameters eventParameters)
    {
        try
        {
            var built = eventParameters.Build(sender);
            // Build has run on the calling thread; just SendLog is held back for the main thread.
            if (Frame.IsMainThread) sender.SendLog(eventName, built);
            else My.AnalyticsInfos.Enqueue(new AnalyticsInfo(sender, eventName, built));
        }
        catch (Exception e)
        {
            Debugger.Assert(false, $"LogEvent:: sender.AnalyticsType failed. {e.Message}, {e.StackTrace}");
        }
    }

    /// <summary>
    /// Must run on the main thread: elsewhere Send would queue each event again and the loop
    /// wouldn't end.
    /// </summary>
    static void RestoreSavedAnalyticsInfos()
    {
        while (My.AnalyticsInfos.TryDequeue(out var info)) Send(info.sender, info.eventName, info.eventParameters);
    }
}
