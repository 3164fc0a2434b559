namespace KestromPlatform.AnalyticsBase;

/// Counts something that the player does, from one start to the next, and tells each threshold once. It is kept with the game's next
/// save: one of its own could come between two steps of the game that belong together.
public abstract class ActionEventBase
{
    static readonly TimeSpan timeLimitForDefault = TimeSpan.FromDays(1);
    static readonly TimeSpan timeLimitForD7 = TimeSpan.FromDays(7), timeLimitForD10 = TimeSpan.FromDays(10);

    /// Each is told the key and the value.
    public event Action<string, int>? OnChangeValue, OnResetValue, OnSendEvent;

    public abstract ActionEventType Type { get; }
    public abstract CallResponsibility Responsibility { get; }
    public virtual string Description => "";
    /// The name of its events, and the stem of what is stored.
    public abstract string Key { get; }
    public virtual ActionEventConfig? Config { get; set; }
    public virtual int FirstPostfixValue => AllowedPostfixes.FirstOrDefault();
    /// One without thresholds speaks once.
    public virtual bool IsSendable => !IsTimeout && (Type != ActionEventType.INST || UsePostfix || Value <= 1);
    /// Every rise is an event of its own.
    public abstract bool UseSendWithOnChangeValue { get; }
    public virtual TimeSpan TimeLimit => timeLimitForDefault;
    /// Thresholds that were jumped over are told, too.
    public abstract bool UseInterpolation { get; }
    /// Of those, only the highest is told. Without either, a threshold must be met exactly.
    public abstract bool UseFitToAllowedPostfix { get; }
    public abstract bool UsePostfix { get; }
    /// The thresholds, in ascending order.
    public abstract IReadOnlyList<int> AllowedPostfixes { get; }
    public virtual ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.VANTH | ANALYTICS_TYPE.FIREBASE | ANALYTICS_TYPE.APPSFLYER;
    public virtual ANALYTICS_TYPE AnalyticsTypeWithOnChange => ANALYTICS_TYPE.VANTH | ANALYTICS_TYPE.FIREBASE;

    public bool IsTimeout => Type switch
    {
        ActionEventType.D7 => SinceInstallDate >= timeLimitForD7,
        ActionEventType.D10 => SinceInstallDate >= timeLimitForD10,
        ActionEventType.INST => SinceInstallTime >= TimeLimit,
        _ => false,
    };

    public TimeSpan SinceInstallDate => Clock.Now - Profile.InstallTime.Date;
    public TimeSpan SinceInstallTime => Clock.Now - Profile.InstallTime;
    public string CurrentEventName => UsePostfix ? $"{Key}_{SendValue}" : Key;

    public int Value
    {
        get => SettingsStore.GetInt(Key + "_Value");
        set
        {
            SettingsStore.SetInt(Key + "_Value", value);
            OnChangeValue?.Invoke(Key, value);
            if (!UseSendWithOnChangeValue) return;
            AnalyticsHelper.LogEvent(Key, AnalyticsTypeWithOnChange, value);
            Debugger.Verbose($"OnChange SendEvent : {Key}, value: {value}");
        }
    }

    /// The threshold told last, by its place and by its value.
    public int SentIndex { get => SettingsStore.GetInt(Key + "_SentIndex", -1); set => SettingsStore.SetInt(Key + "_SentIndex", value); }
    public int SendValue { get => SettingsStore.GetInt(Key + "_SendValue"); set => SettingsStore.SetInt(Key + "_SendValue", value); }

    /// Called once, before the first scene.
    public virtual void Start() { }

    /// Only a rise counts.
    public void SetValue(int value)
    {
        if (value <= Value) return;
        Value = value;
        CheckAndSend();
    }

    /// Thresholds that were told stay told.
    public virtual void Reset()
    {
        SettingsStore.SetInt(Key + "_Value", 0);
        OnResetValue?.Invoke(Key, 0);
    }

    void CheckAndSend()
    {
        if (!IsSendable) return;
        if (UsePostfix)
        {
            foreach (var index in DuePostfixes()) SendWithAllowedPostfix(index);
            return;
        }
        Send();
        Debugger.Verbose("not use postfix and Send :: " + CurrentEventName);
    }

    int[] DuePostfixes()
    {
        var (value, next) = (Value, SentIndex + 1);
        var reached = Enumerable.Range(0, AllowedPostfixes.Count).Where(index => AllowedPostfixes[index] <= value);
        if (UseInterpolation) return [.. reached.Where(index => index >= next)];
        if (UseFitToAllowedPostfix) return [.. reached.Where(index => index >= next).TakeLast(1)];
        return [.. reached.Where(index => AllowedPostfixes[index] == value)];
    }

    void SendWithAllowedPostfix(int index)
    {
        (SendValue, SentIndex) = (AllowedPostfixes[index], index);
        Send();
        Debugger.Verbose("SendWithAllowedPostfix :: " + CurrentEventName);
    }

    void Send()
    {
        AnalyticsHelper.LogEvent(CurrentEventName, AnalyticsType, 1);
        OnSendEvent?.Invoke(Key, Value);
    }
}
