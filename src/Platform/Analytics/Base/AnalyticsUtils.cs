/*
 * Cleans names, shortens texts and rewrites the queries of addresses. AddDict2Uri and
 * AddEventQueries2Uri both read the old query into an ordered dictionary, change it and write it
 * back, so entries keep their place. TruncateText with a limit of 10 and a suffix of three
 * characters keeps 7 of the text; a suffix longer than the limit throws once the text is too long.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace KestromPlatform.AnalyticsBase;

/// <summary>Names and addresses as collectors take them.</summary>
public static partial class AnalyticsUtils
{
    [GeneratedRegex("[^A-Za-z0-9_]")]
    private static partial Regex Forbidden { get; }

    public static bool IsAlphanumericOrUnderscore(string str) => !Forbidden.IsMatch(str);
    public static string Convert2AlphanumericOrUnderscore(string str) => Forbidden.Replace(str, "_");

    /// <summary>The suffix counts.</summary>
    public static string TruncateText(string? text, int maxLen, string suffix) =>
        text == null ? "" : text.Length > maxLen ? text[..(maxLen - suffix.Length)] + suffix : text;

    /// <summary>A value that is there already is replaced in its place.</summary>
    public static string AddDict2Uri(string uri, IEnumerable<KeyValuePair<string, string>> dict)
    {
        var address = new UriBuilder(uri);
        var query = ReadQuery(address.Query);
        foreach (var (key, value) in dict) query[key] = value;
        return WithQuery(address, query);
    }

    public static string AddEventQueries2Uri(string uri, string eventName, object?[] values)
    {
        var address = new UriBuilder(uri);
        var query = ReadQuery(address.Query);
        // Throws when the address already has an e, while the loop below replaces a v1 that is
        // there. The event buy with 7 and 1.5 adds e=buy&v1=7&v2=1.5, and null becomes empty.
        query.Add("e", eventName);
        for (var i = 0; i < values.Length; i++) query[$"v{i + 1}"] = Convert.ToString(values[i], CultureInfo.InvariantCulture) ?? "";
        return WithQuery(address, query);
    }

    static string WithQuery(UriBuilder address, OrderedDictionary<string, string> query)
    {
        // Names and values are joined as they are, so they have to come encoded.
        address.Query = query.Count == 0 ? "" : "?" + string.Join('&', query.Select(entry => $"{entry.Key}={entry.Value}"));
        return address.Uri.AbsoluteUri;
    }

    /// <summary>One part that is no pair, or a name that comes twice, spoils it all.</summary>
    static OrderedDictionary<string, string> ReadQuery(string text)
    {
        var query = new OrderedDictionary<string, string>();
        // A query begins with its question mark, so fewer than two characters hold no entry.
        if (text.Length < 2) return query;
        // The query a=1&b gives an empty dictionary, and the caller then writes just its own
        // entries.
        foreach (var part in text[1..].Split('&'))
            if (part.Split('=') is not [var key, var value, ..] || !query.TryAdd(key, value)) return [];
        return query;
    }
}
