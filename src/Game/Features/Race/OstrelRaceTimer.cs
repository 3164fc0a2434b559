using System.Globalization;
using KestromPlatform.OstrelRace.Template;

namespace Fennoway.Game;

/// <summary>How long the race still takes.</summary>
public sealed class OstrelRaceTimer : Component
{
    string finishText = "Finished";
    DateTime finishDateTime = ClientTime.GetClientTime();
    /// <summary>What was left when it was written last; nothing is left of one that is over when it is first seen.</summary>
    TimeSpan cachedTimeSpan;

    public Label timerTMP { get; private set; } = null!;

    /// <summary>The time has run out before the player's eyes.</summary>
    public event Action? OnTimerFinished;

    /// <summary>Under the title of the race.</summary>
    public static OstrelRaceTimer Build()
    {
        var plate = Kit.TimeLeft();
        return On(plate, plate.Label);
    }

    /// <summary>Hangs below the button that leads to the race.</summary>
    public static OstrelRaceTimer BuildSmall()
    {
        var text = Kit.Bold("", 24, Color.White, room: 100);
        return On(Kit.Field(116, 38, Kit.Ink, 19).Holds(Kit.Field(109, 31, Color.Of(Tone.Blue.Wall), 15.5f), text), text);
    }

    static OstrelRaceTimer On(Node plate, Label text)
    {
        plate.Active = false;
        return plate.Add<OstrelRaceTimer>(timer => timer.timerTMP = text);
    }

    /// <summary>Until the player's race ends. Before they have joined one there is nothing to count: its time begins with them.</summary>
    public void Show(OstrelRaceData data)
    {
        Node.Active = data.LeaderboardData != null;
        if (data.LeaderboardData == null) return;
        cachedTimeSpan = TimeSpan.Zero;
        Follow(data);
        UpdateTimerText();
    }

    /// <summary>The service counts whole seconds, so each look at the race moves its end a little. All timers go by the last one, whoever took
    /// it. A race that has been left stands as it ended.</summary>
    void Follow(OstrelRaceData data)
    {
        if (data.LeaderboardData is { } race) SetRemainTime(race.isOver ? TimeSpan.Zero : race.localEndTime - Clock.Now);
    }

    public void SetFinishTime(DateTime finishTime) => finishDateTime = finishTime;
    public void SetRemainTime(TimeSpan remainTime) => SetFinishTime(ClientTime.GetClientTime() + remainTime);
    public void SetFinishText(string text) => finishText = text;

    protected override void WhenEnabled()
    {
        cachedTimeSpan = TimeSpan.Zero;
        OstrelRaceHelper.OnOstrelRaceDataCalled += Follow;
    }

    protected override void WhenDisabled() => OstrelRaceHelper.OnOstrelRaceDataCalled -= Follow;

    /// <summary>Not once a second, nor before all have heard of a look: two that are seen together would change one after the other.</summary>
    protected override void LateInFrame() => UpdateTimerText();

    /// <summary>Whole days are written once a day, seconds once a second.</summary>
    public void UpdateTimerText()
    {
        var (remaining, before) = (finishDateTime - ClientTime.GetClientTime(), cachedTimeSpan);
        var isOver = remaining <= TimeSpan.Zero;
        var unit = remaining.Days > 0 ? TimeSpan.TicksPerDay : TimeSpan.TicksPerSecond;
        if (!isOver && before > TimeSpan.Zero && remaining.Ticks / unit == before.Ticks / unit) return;
        timerTMP.Text = isOver ? LocalizationHelper.GetString(finishText) : remaining.ToString(TimeFormatFunc(remaining), CultureInfo.InvariantCulture);
        cachedTimeSpan = remaining;
        if (isOver && before > TimeSpan.Zero) OnTimerFinished?.Invoke();
    }

    static string TimeFormatFunc(TimeSpan timeSpan) => timeSpan.Days switch
    {
        > 1 => LocalizationHelper.GetString("d' Days'"),
        1 => LocalizationHelper.GetString("d' Day'"),
        _ => @"hh\:mm\:ss",
    };
}
