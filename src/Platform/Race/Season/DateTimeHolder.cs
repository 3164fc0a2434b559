using System.Globalization;
using System.Text.Json.Serialization;
using KestromModule.TimeUtility;

namespace KestromPlatform.OstrelRace.Template;

/// <summary>A moment as the service's database writes it: {"$date":{"$numberLong":"86400000"}}, in milliseconds since 1970.</summary>
public sealed class DateTimeHolder
{
    [JsonPropertyName("$date")]
    public TimeStampHolder date = new();

    public DateTimeHolder() { }
    public DateTimeHolder(OstrelRaceDataDateTime time) => Value = time.GetDateTime().ToTimestamp();

    /// <summary>0 when it is no number.</summary>
    [JsonIgnore]
    public long Value
    {
        get => long.TryParse(date.numberLong, CultureInfo.InvariantCulture, out var milliseconds) ? milliseconds : 0;
        set => date.numberLong = value.ToString(CultureInfo.InvariantCulture);
    }

    public sealed class TimeStampHolder
    {
        [JsonPropertyName("$numberLong")]
        public string numberLong = "";
    }
}
