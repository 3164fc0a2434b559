namespace KestromPlatform.AnalyticsBase;

/// <summary>How long the player plays on their first day: minute by minute at first, then in ever longer steps.</summary>
public sealed class FirstDayPlayTimeEvent : ActionEventBase
{
    internal const string PlayedKey = "24SessionTime";
    internal const int Highest = 63;
    /// <summary>Minutes that are told one by one.</summary>
    const int Single = 10;

    public override string Key => Constants.AEO_Events.FIRSTDAY_PLAY_TIME;
    public override ActionEventType Type => ActionEventType.INST;
    public override CallResponsibility Responsibility => CallResponsibility.PLATFORM;
    public override bool UsePostfix => true;
    public override bool UseInterpolation => true;
    public override bool UseFitToAllowedPostfix => false;
    public override bool UseSendWithOnChangeValue => false;
    public override IReadOnlyList<int> AllowedPostfixes { get; } = [.. Enumerable.Range(1, Highest)];

    public override void Start() => UpdatePlayTimeAsync(new PlayWatch(PlayedKey)).Forget();

    public static int GetPlayConversionValue(float totalSeconds)
    {
        var minutes = (int)(totalSeconds / 60);
        return minutes <= Single ? minutes : (int)MathF.Floor((float)Math.Log(minutes, 1.1f) - 14);
    }

    async Task UpdatePlayTimeAsync(PlayWatch played)
    {
        while (!IsTimeout && Value < Highest)
        {
            SetValue(Math.Min(GetPlayConversionValue(played.Seconds), Highest));
            await Frame.Delay(1000);
        }
    }
}
