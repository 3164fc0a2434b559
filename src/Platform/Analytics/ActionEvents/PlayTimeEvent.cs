namespace KestromPlatform.AnalyticsBase;

/// <summary>Minutes played, in tens.</summary>
public sealed class PlayTimeEvent() : LifetimeEvent(CallResponsibility.PLATFORM, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100)
{
    public override string Key => Constants.AEO_Events.PLAY_TIME;

    public override void Start() => UpdateAsync(new PlayWatch(Key + "_Accumultated")).Forget();

    async Task UpdateAsync(PlayWatch played)
    {
        while (true)
        {
            SetValue((int)(played.Seconds / 600) * 10);
            await Frame.Delay(1000);
        }
    }
}
