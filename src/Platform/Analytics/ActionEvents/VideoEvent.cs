namespace KestromPlatform.AnalyticsBase;

/// <summary>Videos watched for a reward.</summary>
public sealed class VideoEvent() : LifetimeEvent(CallResponsibility.PLATFORM, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10)
{
    public override string Key => Constants.AEO_Events.VIDEO;
}
