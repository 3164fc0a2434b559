namespace KestromPlatform.AnalyticsBase;

/// <summary>A counter that never ends: it tells every rise, and each threshold on the way.</summary>
public abstract class LifetimeEvent(CallResponsibility responsibility, params int[] allowedPostfixes) : ActionEventBase
{
    public sealed override ActionEventType Type => ActionEventType.LT;
    public sealed override CallResponsibility Responsibility => responsibility;
    public sealed override bool UsePostfix => true;
    public sealed override bool UseInterpolation => true;
    public override bool UseFitToAllowedPostfix => false;
    public sealed override bool UseSendWithOnChangeValue => true;
    public sealed override IReadOnlyList<int> AllowedPostfixes => allowedPostfixes;
}
