namespace KestromPlatform.AnalyticsBase;

/// <summary>Sessions of a day.</summary>
public sealed class SessionEvent() : LifetimeEvent(CallResponsibility.PLATFORM, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10)
{
    public override string Key => Constants.AEO_Events.SESSION;
}
