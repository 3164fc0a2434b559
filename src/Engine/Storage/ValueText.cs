using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Fennoway.Engine;

/// <summary>How values stand in a file: a line for each with its kind, key and value, and a check sum at the end that tells a whole file from a torn
/// one.</summary>
static class ValueText
{
    const string Title = "values 1\n";
    const string End = "end ";

    public static byte[] Write(IEnumerable<KeyValuePair<string, object>> values)
    {
        var text = new StringBuilder(Title);
        foreach (var (key, value) in values)
            text.Append(KindOf(value)).Append('\t').Append(Escape(key)).Append('\t').Append(TextOf(value)).Append('\n');
        var body = text.ToString();
        return Encoding.UTF8.GetBytes(body + End + Sum(body) + "\n");
    }

    /// <summary>None when the file is not whole.</summary>
    public static Dictionary<string, object>? Read(byte[] bytes)
    {
        var text = Encoding.UTF8.GetString(bytes);
        var end = text.LastIndexOf(End, StringComparison.Ordinal);
        if (!text.StartsWith(Title, StringComparison.Ordinal) || end < 0 || text[end..] != End + Sum(text[..end]) + "\n") return null;
        var values = new Dictionary<string, object>();
        foreach (var line in text[Title.Length..end].Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = line.Split('\t');
            values[Unescape(parts[1])] = ValueOf(parts[0], parts[2]);
        }
        return values;
    }

    static string Sum(string body) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(body)), 0, 8);

    static string KindOf(object value) => value switch { int => "whole", float => "real", _ => "text" };

    static string TextOf(object value) => value switch
    {
        int number => number.ToString(CultureInfo.InvariantCulture),
        float number => number.ToString("R", CultureInfo.InvariantCulture),
        _ => Escape((string)value),
    };

    static object ValueOf(string kind, string text) => kind switch
    {
        "whole" => int.Parse(text, CultureInfo.InvariantCulture),
        "real" => float.Parse(text, CultureInfo.InvariantCulture),
        _ => Unescape(text),
    };

    /// <summary>Control characters would break the lines, and half a surrogate pair, as a cut name can hold, cannot be written as UTF-8.</summary>
    static string Escape(string text)
    {
        if (!text.AsSpan().ContainsAnyInRange('\uD800', '\uDFFF') && !text.AsSpan().ContainsAnyInRange('\0', '\u001F') && !text.Contains('\\')) return text;
        var escaped = new StringBuilder();
        foreach (var c in text)
            if (c < ' ' || c == '\\' || char.IsSurrogate(c)) escaped.Append('\\').Append(((int)c).ToString("x4", CultureInfo.InvariantCulture));
            else escaped.Append(c);
        return escaped.ToString();
    }

    static string Unescape(string text)
    {
        if (!text.Contains('\\')) return text;
        var plain = new StringBuilder();
        for (var i = 0; i < text.Length; i++)
            if (text[i] != '\\') plain.Append(text[i]);
            else
            {
                plain.Append((char)int.Parse(text.AsSpan(i + 1, 4), NumberStyles.HexNumber, CultureInfo.InvariantCulture));
                i += 4;
            }
        return plain.ToString();
    }
}
