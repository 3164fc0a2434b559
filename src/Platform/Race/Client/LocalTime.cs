using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace KestromPlatform.Ostrel;

/// <summary>A time of the device's clock, stored as UTC in whole seconds: it stays the same moment when the player travels.</summary>
sealed class LocalTime : JsonConverter<DateTime>
{
    public override DateTime Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        TimeZoneInfo.ConvertTimeFromUtc(reader.GetDateTime().ToUniversalTime(), Clock.Zone);

    public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
        writer.WriteStringValue(Clock.ToUniversal(value).ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture));
}
