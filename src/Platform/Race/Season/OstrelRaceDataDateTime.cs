using System.Text.Json.Serialization;

namespace KestromPlatform.OstrelRace.Template;

/// <summary>A moment as it is written down for a season, without a time zone.</summary>
[method: JsonConstructor]
public sealed record OstrelRaceDataDateTime(int year, int month, int day, int hour, int minute, int second)
{
    public OstrelRaceDataDateTime(DateTime time) : this(time.Year, time.Month, time.Day, time.Hour, time.Minute, time.Second) { }

    public DateTime GetDateTime() => new(year, month, day, hour, minute, second);
}
