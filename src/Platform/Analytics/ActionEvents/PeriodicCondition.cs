using KestromPlatform.Core;

namespace KestromPlatform.AnalyticsBase;

/// <summary>A period that begins at midnight and is over when it has passed.</summary>
public sealed class PeriodicCondition(string key, TimeSpan period)
{
    public event Action? OnTimeCallback;

    public TimeSpan Period => period;
    public string FromKey => key + "_From";
    public static DateTime InstallDate => Profile.InstallTime.Date;
    public bool IsOnTime => Clock.Now - From > period;

    public DateTime From { get => PrefsUtil.GetDateTime(FromKey, InstallDate); set => PrefsUtil.SetDateTime(FromKey, value); }

    public void Check()
    {
        if (!IsOnTime) return;
        OnTimeCallback?.Invoke();
        Reset();
    }

    public void Reset() => From = Clock.Now.Date;
}
