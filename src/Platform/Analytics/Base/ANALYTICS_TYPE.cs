namespace KestromPlatform.AnalyticsBase;

/// <summary>Who collects an event.</summary>
[Flags]
public enum ANALYTICS_TYPE
{
    NONE = 0,
    /// <summary>The maker's own log service.</summary>
    VANTH = 1,
    FACEBOOK = 2,
    FIREBASE = 4,
    APPSFLYER = 8,
    ALL = 15,
}
