using KestromModule.TimeUtility;

/// <summary>The time that the game goes by: the server's, moved in a developer's build by what the developer set.</summary>
public static class ClientTime
{
    sealed class State { public int? jumpSec; }

    public static string JumpSecKey => "ClientTime_JumpSec";

    public static int JumpSec
    {
        get => Run.Get<State>().jumpSec ??= SettingsStore.GetInt(JumpSecKey);
        set
        {
            Run.Get<State>().jumpSec = value;
            SettingsStore.SetInt(JumpSecKey, value);
        }
    }

    /// <summary>Universal time.</summary>
    public static DateTime GetClientTime(bool ignoreServerJumpSec = false)
    {
        var clock = ServerTime.Instance;
        var time = clock.GetServerTime(ignoreServerJumpSec);
        return clock.IsCheater ? time.AddSeconds(JumpSec) : time;
    }

    /// <summary>The same moment in the player's own time zone.</summary>
    public static DateTime GetLocalTime() => TimeZoneInfo.ConvertTimeFromUtc(GetClientTime(), Clock.Zone);
}
