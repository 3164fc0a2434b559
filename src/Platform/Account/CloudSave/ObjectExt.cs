/*
 * Flattens an object into path and text pairs and writes them as form fields. The object is
 * serialized to JSON first unless it is a JsonNode already, then Fields walks the tree and TextOf
 * words each leaf. ToUriString and ToUriStrings escape the texts, while ToKeyValue leaves them
 * raw.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using KestromModule.SimpleJsonBase;

namespace KestromPlatform.Syndril;

/// <summary>Objects as the fields of a form: `maps[coins]=5`. What is missing or empty has no field.</summary>
public static class ObjectExt
{
    const string Reserved = "@&;:<>=?\"'/\\!#%+$,{}|^[]`";

    public static string ToUriString(this object? metaToken) => string.Join('&', metaToken.ToUriStrings());

    /// <summary>
    /// Only the text is escaped; the brackets in the path stay as they are.
    /// </summary>
    public static List<string> ToUriStrings(this object? metaToken) => [.. Fields(metaToken).Select(field => $"{field.Path}={Escape(field.Text)}")];

    /// <summary>
    /// Throws if two leaves end up with the same path.
    /// </summary>
    public static Dictionary<string, string> ToKeyValue(this object? metaToken) => Fields(metaToken).ToDictionary(field => field.Path, field => field.Text);

    static IEnumerable<(string Path, string Text)> Fields(object? source) =>
        Fields(source as JsonNode ?? JsonNode.Parse(SimpleJsonConverter.Serialize(source)), "");

    /// <summary>
    /// With {"maps":{"tags":["x","y"]}} the paths grow to maps[tags][0] and maps[tags][1]. A null,
    /// an empty object and an empty array give nothing.
    /// </summary>
    static IEnumerable<(string Path, string Text)> Fields(JsonNode? node, string path) => node switch
    {
        JsonObject members => members.SelectMany(member => Fields(member.Value, path == "" ? member.Key : $"{path}[{member.Key}]")),
        JsonArray items => items.SelectMany((item, i) => Fields(item, $"{path}[{i}]")),
        JsonValue value => [(path, TextOf(value))],
        _ => [],
    };

    /// <summary>
    /// Booleans become True and False, not the lower-case words of JSON.
    /// </summary>
    static string TextOf(JsonValue value) => value.GetValueKind() switch
    {
        JsonValueKind.True => bool.TrueString,
        JsonValueKind.False => bool.FalseString,
        JsonValueKind.String when value.TryGetValue<string>(out var text) => text,
        _ => value.ToJsonString().Trim('"'),
    };

    /// <summary>The service expects small hexadecimal digits, and a plus for a blank.</summary>
    static string Escape(string text)
    {
        var escaped = new StringBuilder(text.Length);
        // Works on UTF-8 bytes, so "a b&é" becomes "a+b%26%c3%a9".
        foreach (var letter in Encoding.UTF8.GetBytes(text))
            if (letter == ' ') escaped.Append('+');
            else if (letter is < (byte)' ' or > (byte)'~' || Reserved.Contains((char)letter)) escaped.Append(CultureInfo.InvariantCulture, $"%{letter:x2}");
            else escaped.Append((char)letter);
        return escaped.ToString();
    }
}
