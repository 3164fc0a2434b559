namespace KestromPlatform.AnalyticsBase;

/// <summary>The older way to tell how long the first day was played. It and `FirstDayPlayTimeEvent` keep the same time, so only one of them may
/// run. Nothing uses it yet.</summary>
public sealed class Skan
{
    const string NextKey = "ConversionValue";

    public static void Begin() => new Skan().RunAsync().Forget();

    public static void SendConversionValue(int value)
    {
        Debugger.Verbose($"ConversionValue: AEO_SKAN_{value}");
        AnalyticsHelper.LogEvent($"{Constants.AEO_Events.FIRSTDAY_PLAY_TIME}_{value}",
            ANALYTICS_TYPE.VANTH | ANALYTICS_TYPE.FIREBASE | ANALYTICS_TYPE.APPSFLYER, 1);
    }

    async Task RunAsync()
    {
        Debugger.Verbose("ConversionValue: Begin");
        if (!SettingsStore.Has(NextKey)) SendConversionValue(0);
        for (var played = new PlayWatch(FirstDayPlayTimeEvent.PlayedKey); CheckPlayTime(played.Seconds);) await Frame.Delay(1000);
    }

    /// <summary>False when there is nothing more to come.</summary>
    static bool CheckPlayTime(float totalSeconds)
    {
        var next = SettingsStore.GetInt(NextKey, 1);
        if (next > FirstDayPlayTimeEvent.Highest || Clock.Now - Profile.InstallTime > TimeSpan.FromDays(1)) return false;
        for (var reached = FirstDayPlayTimeEvent.GetPlayConversionValue(totalSeconds); next <= Math.Min(reached, FirstDayPlayTimeEvent.Highest);)
        {
            SendConversionValue(next);
            SettingsStore.SetInt(NextKey, ++next);
        }
        return true;
    }
}
