using System.Globalization;
using KestromModule.TimeUtility;

namespace KestromPlatform.AnalyticsVanth;

/// <summary>Writes down what the log service is to know of an event.</summary>
sealed class FastlogDataBuilder(IReadOnlyDictionary<string, string> userProperties)
{
    const string DATE_FORMAT = "yyyy-MM-dd HH:mm:ss 'GMT'";
    const string ThessilId_Key = "ThessilId", LogDate = "logdate";

    /// <summary>A value of the event that bears the name of one of the fixed values is refused.</summary>
    public LogSchema CreateVanthLogSavingData(string eventName, IReadOnlyDictionary<string, string> eventParam)
    {
        var (logGuid, logTime) = (Guid.NewGuid(), Clock.UtcNow);
        var log = CreateVanthLogData(eventName, logTime, logGuid);
        foreach (var (name, value) in eventParam) log.Add(name, Uri.EscapeDataString(value));
        return new LogSchema(logGuid, logTime, eventName, log);
    }

    /// <summary>As it goes to the service: with the time that the event has by the service's clock, as far as that is known by now.</summary>
    public static OrderedDictionary<string, string> CreateVanthLogLoadingData(LogSchema queriedLog)
    {
        var ahead = ServerTime.Instance.GetServerTime(withoutJump: true) - Clock.UtcNow;
        queriedLog.Log[LogDate] = DateText(queriedLog.TimeStamp + ahead);
        return queriedLog.Log;
    }

    /// <summary>The service reads them in this order.</summary>
    OrderedDictionary<string, string> CreateVanthLogData(string eventName, DateTime logTime, Guid logGuid) => new()
    {
        ["event"] = eventName,
        [LogDate] = DateText(logTime),
        ["a"] = PlatformContext.AppID,
        ["b"] = Uri.EscapeDataString(NativeInterface.GetBundleIdentifier()),
        ["vid"] = Uri.EscapeDataString(Profile.VID),
        ["v"] = Uri.EscapeDataString(Profile.CurrentVersion),
        ["dv"] = Uri.EscapeDataString(Profile.CurrentVersion + Profile.Prefix),
        ["o"] = Uri.EscapeDataString(Device.Info.OsVersion),
        ["d"] = Uri.EscapeDataString(Device.Info.Model),
        ["it"] = Profile.InstallTimeStr,
        ["iv"] = Uri.EscapeDataString(Profile.InstallVersion + Profile.InstallPrefix),
        ["thessil_id"] = Uri.EscapeDataString(userProperties.GetValueOrDefault(ThessilId_Key, "")),
        ["tpc"] = Text(Platform.TotalPurchaseCount),
        ["tpa"] = Text(Platform.TotalPurchaseAmount),
        ["ltv"] = Text(Platform.LTV),
        ["iaa_revenue"] = Text(Platform.IAARevenue),
        ["iaa_reward_revenue"] = Text(Platform.IAARewardRevenue),
        ["iaa_reward_imp"] = Text(Platform.IAARewardImp),
        ["af_id"] = Uri.EscapeDataString(Attribution.DeviceId),
        ["c"] = Uri.EscapeDataString(Profile.Campaign),
        ["af_siteid"] = Uri.EscapeDataString(Profile.AFSiteID),
        ["media_source"] = Uri.EscapeDataString(Profile.MediaSource),
        ["af_keywords"] = Uri.EscapeDataString(Profile.AFKeywords),
        ["agreed_ad_targeting"] = Platform.IsTargetingAdsAgreed.ToString(),
        ["agreed_tos"] = Platform.IsTOSAgreed.ToString(),
        ["log_guid"] = logGuid.ToString(),
        ["platform"] = Device.Info.Kind.ToString().ToUpperInvariant(),
    };

    static string DateText(DateTime time) => Uri.EscapeDataString(time.ToString(DATE_FORMAT, CultureInfo.InvariantCulture));
    static string Text(IFormattable number) => Uri.EscapeDataString(number.ToString(null, CultureInfo.InvariantCulture));
}
