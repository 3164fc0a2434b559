namespace KestromPlatform.AnalyticsBase;

/// <summary>Failures after which the player went on.</summary>
public sealed class ContinueEvent() : LifetimeEvent(CallResponsibility.STUDIO, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10)
{
    public override string Key => Constants.AEO_Events.CONTINUE;
    public override string Description => "- AEO_Events.CONTINUE : total continue 횟수";
}
