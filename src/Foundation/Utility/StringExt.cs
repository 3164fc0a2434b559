using System.Text;
using System.Text.RegularExpressions;

namespace Pexmora;

/// <summary>Nothing uses it yet.</summary>
public static partial class StringExt
{
    public static string Base64Encode(this string src, Encoding enc) => Convert.ToBase64String(enc.GetBytes(src));
    public static string Base64Decode(this string src, Encoding enc) => enc.GetString(Convert.FromBase64String(src));

    public static bool IsBase64String(this string s) => s.Trim() is var text && text.Length % 4 == 0 && Base64().IsMatch(text);

    [GeneratedRegex(@"^[a-zA-Z0-9\+/]*={0,3}\z")]
    private static partial Regex Base64();

    /// <summary>Against a pattern in which * stands for any run of characters and ? for one; letter case does not count.</summary>
    public static bool Like(this string str, string wildcard)
    {
        var pattern = Regex.Escape(wildcard).Replace(@"\*", ".*").Replace(@"\?", ".");
        return Regex.IsMatch(str, $@"^{pattern}\z", RegexOptions.IgnoreCase | RegexOptions.Singleline | RegexOptions.CultureInvariant);
    }
}
