using System.Globalization;
using System.Text.Json;

namespace KestromPlatform.Lumeth;

/// <summary>Values of any kind that the service passes on as they came.</summary>
static class FreeData
{
    /// <summary>None when there is nothing, or nothing that could be a number.</summary>
    public static int? WholeOf(this Dictionary<string, JsonElement>? values, string key)
    {
        if (values?.TryGetValue(key, out var value) != true) return null;
        return value.ValueKind switch
        {
            JsonValueKind.Null => 0,
            JsonValueKind.Number when value.TryGetDouble(out var number) && Math.Abs(number) <= int.MaxValue => (int)Math.Round(number),
            JsonValueKind.String when int.TryParse(value.GetString(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) => number,
            _ => null,
        };
    }

    public static string TextOf(this Dictionary<string, JsonElement> values, string key) =>
        values.TryGetValue(key, out var value) ? value.ToString() : "";

    /// <summary>None when there is nothing, or something else.</summary>
    public static Dictionary<string, JsonElement>? MapOf(this Dictionary<string, JsonElement>? values, string key) =>
        values?.TryGetValue(key, out var value) == true && value.ValueKind == JsonValueKind.Object
            ? value.Deserialize<Dictionary<string, JsonElement>>() : null;
}
