using System.Globalization;
using System.Numerics;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Fennoway.Engine;

/// <summary>The one way to write and read JSON: public fields and properties, in order, enumerations as numbers, nothing left out.</summary>
public static class Json
{
    static readonly JsonSerializerOptions Compact = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        // Texts of players are Korean as often as not; they stay legible.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new AnyValue(), new LenientText() },
    };

    static readonly JsonSerializerOptions Indented = new(Compact) { WriteIndented = true };

    /// <summary>Servers write 5.0 where they mean 5, and an enumeration by its names.</summary>
    static readonly JsonSerializerOptions Lenient = new(Compact)
    {
        Converters = { new JsonStringEnumConverter(), new WholeNumber<int>(), new WholeNumber<long>() },
    };

    public static string Write(object? value, bool indented = false) => JsonSerializer.Serialize(value, indented ? Indented : Compact);

    /// <summary>Throws where the text is no JSON or does not fit T.</summary>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Lenient);
    public static object? Read(string text, Type type) => JsonSerializer.Deserialize(text, type, Lenient);

    /// <summary>Where any value may stand: plain flags, long, double and text instead of the reader's own nodes.</summary>
    sealed class AnyValue : JsonConverter<object>
    {
        public override object? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
        {
            JsonTokenType.True => true,
            JsonTokenType.False => false,
            JsonTokenType.Number => reader.TryGetInt64(out var whole) ? whole : reader.GetDouble(),
            JsonTokenType.String => reader.GetString(),
            _ => JsonElement.ParseValue(ref reader),
        };

        public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options)
        {
            if (value.GetType() != typeof(object))
            {
                JsonSerializer.Serialize(writer, value, value.GetType(), options);
                return;
            }
            writer.WriteStartObject();
            writer.WriteEndObject();
        }
    }

    /// <summary>Servers write some texts as bare numbers.</summary>
    sealed class LenientText : JsonConverter<string>
    {
        public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
        {
            JsonTokenType.String => reader.GetString(),
            JsonTokenType.Number => JsonElement.ParseValue(ref reader).GetRawText(),
            _ => throw new JsonException("This is no text"),
        };

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);

        public override string ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString()!;

        public override void WriteAsPropertyName(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WritePropertyName(value);
    }

    sealed class WholeNumber<T> : JsonConverter<T> where T : struct, INumber<T>, IMinMaxValue<T>
    {
        static readonly decimal Least = decimal.CreateChecked(T.MinValue), Most = decimal.CreateChecked(T.MaxValue);

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            NumberOf(ref reader) is { } number && decimal.IsInteger(number) && number >= Least && number <= Most
                ? T.CreateTruncating(number)
                : throw new JsonException("This is no whole number, or too large");

        static decimal? NumberOf(ref Utf8JsonReader reader) => reader.TokenType switch
        {
            JsonTokenType.Number when reader.TryGetDecimal(out var number) => number,
            JsonTokenType.String when decimal.TryParse(reader.GetString(), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) => number,
            _ => null,
        };

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WriteNumberValue(decimal.CreateChecked(value));
    }
}
