/*
 * Turns what happens to stages, wallet and account into named events and passes them to LogEvent.
 * A stage is opened by StartStageEvent and closed by EndStageEvent, with loggingStageEvent as the
 * state between them; a call out of turn answers false and changes nothing. Wallet events go to
 * the default collectors, and using or earning adds a currency event meant for Firebase. Account
 * deletions carry a text cut into pieces.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Fir = KestromPlatform.AnalyticsBase.Constants.FirRecommendEvents;
using Iap = KestromPlatform.AnalyticsBase.Constants.IAP_Events;

namespace KestromPlatform.AnalyticsBase;

// The events that everybody needs.
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// A SHA-256 fingerprint in hex has 64 characters and so fills one piece exactly. The device
    /// token is cut to the same length.
    /// </summary>
    const int PieceLength = 64;

    float startTime;
    bool loggingStageEvent;
    int lastPlayedLevel = int.MaxValue;

    /// <summary>One stage at a time.</summary>
    public bool StartStageEvent(string? stage, int level)
    {
        Debugger.Verbose($"AnalyticsManager.StartStageEvent: {stage} T: {Frame.Time}");
        // The stage that is open stays open with its own level, so it can still be ended.
        if (loggingStageEvent)
        {
            Debugger.Error($"AnalyticsManager.StartStageEvent: exception stageEvent can only one at a time! : Profile.LastStageName : {Profile.LastStageName},  stage : {stage}");
            return false;
        }
        (loggingStageEvent, startTime, lastPlayedLevel) = (true, (float)Frame.Time, level);
        // Level 3 gives enter_level3 for the default collectors, level 6 gives none; the Firebase
        // event follows for either.
        if (IsInFunnel(level)) LogValues(Constants.ENTER_LEVEL + level, 1);
        LogEvent(Fir.LEVEL_START, ANALYTICS_TYPE.FIREBASE, new EventParameters().Add("level_name", stage ?? ""));
        return true;
    }

    public bool EndStageEvent(bool state, int starCount, float narrowness, int level)
    {
        Debugger.Verbose($"AnalyticsManager.EndStageEvent:: Profile.LastStageName : {Profile.LastStageName} Time.time:{Frame.Time}, elapseTime:{Frame.Time - startTime}");
        if (!loggingStageEvent)
        {
            Debugger.Error("AnalyticsManager.EndStageEvent: exception AnalyticsManager.EndStageEvent::First, call startStageEvent");
            return false;
        }
        // Closed before the level is compared, so a wrong level is reported but doesn't keep the
        // next stage from starting.
        loggingStageEvent = false;
        Debugger.Assert(level == lastPlayedLevel, $"level:{level} Should be lastPlayedLevel:{lastPlayedLevel}!!!");
        if (state && IsInFunnel(level)) LogValues(Constants.CLEARED_LEVEL + level, 1);
        // The name comes from the profile and not from StartStageEvent, so LastStageName must
        // still be that of the ending stage.
        LogEvent(Fir.LEVEL_END, ANALYTICS_TYPE.FIREBASE, new EventParameters().Add("level_name", Profile.LastStageName));
        return true;
    }

    public bool LogItemUse(string item, int count, int total, string? where, float unitPrice)
    {
        // The answer to the caller is that of the item event below, not of this one.
        LogCurrency(Fir.SPEND_VIRTUAL_CURRENCY, item, count);
        return LogItem(Iap.USE, item, count, total, where, unitPrice);
    }

    public bool LogItemBuy(string item, int count, int total, string? where, float unitPrice) =>
        LogItem(Iap.BUY, item, count, total, where, unitPrice);

    public bool LogItemEarn(string item, int count, int total, string? where, float unitPrice)
    {
        LogCurrency(Fir.EARN_VIRTUAL_CURRENCY, item, count);
        return LogItem(Iap.EARN, item, count, total, where, unitPrice);
    }

    /// <summary>The token opens the player's account, so only its fingerprint is told.</summary>
    public bool LogAccountDeleteSucceed(string? loginBridgeToken) =>
        LogAccountDeletion("success", string.IsNullOrEmpty(loginBridgeToken) ? "" : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(loginBridgeToken))));

    public bool LogAccountDeleteFailed(string? reason) => LogAccountDeletion("fail", reason ?? "");

    /// <summary>
    /// 150 characters in parts of 64 give 64, 64 and 22. A length that divides evenly gets an empty
    /// part at the end: 128 gives 64, 64 and 0, and an empty text gives one empty part. partLen
    /// must be above zero.
    /// </summary>
    internal static string[] SplitStrByPartLen(string str, int partLen) =>
        [.. Enumerable.Range(0, str.Length / partLen + 1).Select(i => str.Substring(i * partLen, Math.Min(partLen, str.Length - i * partLen)))];

    static bool IsInFunnel(int level) => level is >= 1 and <= Constants.MAX_FUNNEL_LEVEL;

    bool LogValues(string eventName, params object?[] values) =>
        LogEvent(eventName, Constants.DEFAULT_ANALYTICS_TYPE, new EventParameters().SetValues(values));

    void LogCurrency(string eventName, string item, int count) =>
        LogEvent(eventName, ANALYTICS_TYPE.FIREBASE, new EventParameters().Add("virtual_currency_name", item).Add("value", count));

    /// <summary>
    /// The values have no names here, so their order is part of the event. Count and total go as
    /// text, the price as a number.
    /// </summary>
    bool LogItem(string eventName, string item, int count, int total, string? where, float unitPrice) =>
        LogValues(eventName, item, Text(count), Text(total), Profile.LastStageName, where, unitPrice);

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Collectors cut long texts off, so it comes in pieces.</summary>
    bool LogAccountDeletion(string result, string text)
    {
        var pieces = SplitStrByPartLen(text, PieceLength);
        var parameters = new EventParameters().Add("v1", result);
        // Fills v2 to v4 every time, with empty texts where there is no piece. A text beyond 192
        // characters loses the rest.
        for (var i = 0; i < 3; i++) parameters.Add($"v{i + 2}", pieces.ElementAtOrDefault(i) ?? "");
        return LogEvent(Constants.ACCOUNT_DELETION, ANALYTICS_TYPE.FIREBASE, parameters);
    }
}
