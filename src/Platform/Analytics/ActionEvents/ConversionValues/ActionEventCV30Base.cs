namespace KestromPlatform.AnalyticsBase;

/// <summary>Tells once, and on the first day only, that another counter has come far enough.</summary>
public abstract class ActionEventCV30Base : ActionEventBase
{
    /// <summary>None while it does not listen.</summary>
    ActionEventBase? relatedEvent;

    public abstract string RelatedEventKey { get; }
    public sealed override ActionEventType Type => ActionEventType.INST;
    public sealed override CallResponsibility Responsibility => CallResponsibility.PLATFORM;
    public sealed override bool UsePostfix => false;
    public sealed override bool UseInterpolation => false;
    public sealed override bool UseFitToAllowedPostfix => false;
    public sealed override bool UseSendWithOnChangeValue => false;
    public sealed override IReadOnlyList<int> AllowedPostfixes => [];

    /// <summary>The maker may set it at any time; until then it is the counter's first threshold.</summary>
    public int BoundaryForSend => Config?.cv30BoundaryValue ?? relatedEvent?.FirstPostfixValue ?? 0;

    /// <summary>Later than on the first day it need not listen any more.</summary>
    public override void Start()
    {
        if (IsTimeout) return;
        relatedEvent = ActionEventManager.GetActionEvent(RelatedEventKey);
        relatedEvent?.OnChangeValue += OnChangeRelatedEvent;
    }

    void OnChangeRelatedEvent(string key, int value)
    {
        if (!IsTimeout && value >= BoundaryForSend) SetValue(1);
    }
}
