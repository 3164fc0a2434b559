namespace KestromPlatform.AnalyticsBase;

/// <summary>Counts something that the player does, from one start to the next, and tells each threshold once. It is kept with the game's next
/// save: one of its own could come between two steps of the game that belong together.</summary>
public abstract class ActionEventBase
{
    static readonly TimeSpan timeLimitForDefault = TimeSpan.FromDays(1);
    static readonly TimeSpan timeLimitForD7 = TimeSpan.FromDays(7), timeLimitForD10 = TimeSpan.FromDays(10);

    /// <summary>Each is told the key and the value.</summary>
    public event Action<string, int>? OnChangeValue, OnResetValue, OnSendEvent;

    public abstract ActionEventType Type { get; }
    public abstract CallResponsibility Responsibility { get; }
    public virtual string Description => "";
    /// <summary>The name of its events, and the stem of what is stored.</summary>
    public abstract string Key { get; }
    public virtual ActionEventConfig? Config { get; set; }
    public virtual int FirstPostfixValue => AllowedPostfixes.FirstOrDefault();
    /// <summary>One without thresholds speaks once.</summary>
    public virtual bool IsSendable => !IsTimeout && (Type != ActionEventType.INST || UsePostfix || Value <= 1);
    /// <summary>Every rise is an event of its own.</summary>
    public abstract bool UseSendWithOnChangeValue { get; }
    public virtual TimeSpan TimeLimit => timeLimitForDefault;
    /// <summary>Thresholds that were jumped over are told, too.</summary>
    public abstract bool UseInterpolation { get; }
    /// <summary>Of those, only the highest is told. Without either, a threshold must be met exactly.</summary>
    public abstract bool UseFitToAllowedPostfix { get; }
    public abstract bool UsePostfix { get; }
    /// <summary>The thresholds, in ascending order.</summary>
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

    /// <summary>The threshold told last, by its place and by its value.</summary>
    public int SentIndex { get => SettingsStore.GetInt(Key + "_SentIndex", -1); set => SettingsStore.SetInt(Key + "_SentIndex", value); }
    public int SendValue { get => SettingsStore.GetInt(Key + "_SendValue"); set => SettingsStore.SetInt(Key + "_SendValue", value); }

    /// <summary>Called once, before the first scene.</summary>
    public virtual void Start() { }

    /// <summary>Only a rise counts.</summary>
    public void SetValue(int value)
    {
        if (value <= Value) return;
        Value = value;
        CheckAndSend();
    }

    /// <summary>Thresholds that were told stay told.</summary>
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
