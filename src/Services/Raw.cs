using System.Text.Json;
using System.Text.Json.Serialization;
using Microsoft.Data.Sqlite;

namespace Fennoway.Services;

/// <summary>What was stored as JSON goes out as it is.</summary>
sealed class Raw : JsonConverter<string>
{
    /// <summary>An empty map where nothing is stored.</summary>
    public static string Of(SqliteDataReader row, int column) => row.IsDBNull(column) ? "{}" : row.GetString(column);

    public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => throw new NotSupportedException();
    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) =>
        writer.WriteRawValue(value, skipInputValidation: true);
}
