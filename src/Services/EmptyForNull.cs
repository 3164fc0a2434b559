/*
 * Reads a JSON null as an empty text wherever Json's options apply, so that members typed as
 * string need no check for null.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Fennoway.Services;

/// <summary>The game writes a text that it lacks as null.</summary>
sealed class EmptyForNull : JsonConverter<string>
{
    /// <summary>
    /// Otherwise the serializer would set null itself, without calling Read.
    /// </summary>
    public override bool HandleNull => true;
    public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString() ?? "";
    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
    /// <summary>
    /// For dictionary keys, which are never null in JSON.
    /// </summary>
    public override string ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString()!;
    public override void WriteAsPropertyName(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WritePropertyName(value);
}
