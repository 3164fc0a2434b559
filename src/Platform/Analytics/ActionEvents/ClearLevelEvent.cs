namespace KestromPlatform.AnalyticsBase;

/// <summary>Levels cleared.</summary>
public sealed class ClearLevelEvent() : LifetimeEvent(CallResponsibility.STUDIO, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100)
{
    public override string Key => Constants.AEO_Events.CLEAR_LEVEL;
    public override string Description => "- AEO_Events.CLEAR_LEVEL: Level clear 횟수";
}
