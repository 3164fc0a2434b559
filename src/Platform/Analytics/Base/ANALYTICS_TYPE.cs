namespace KestromPlatform.AnalyticsBase;

/// Who collects an event.
[Flags]
public enum ANALYTICS_TYPE
{
    NONE = 0,
    /// The maker's own log service.
    VANTH = 1,
    FACEBOOK = 2,
    FIREBASE = 4,
    APPSFLYER = 8,
    ALL = 15,
}
