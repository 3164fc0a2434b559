using System.Globalization;

namespace KestromModule.Utility;

/// <summary>Nothing uses it yet.</summary>
public static class StringExtension
{
    public static ulong Hash(this string str)
    {
        ulong hash = 5381;
        foreach (var c in str) hash = unchecked(hash * 33 + c);
        return hash;
    }

    /// <summary>The log shows no colours.</summary>
    public static string Color(this string str, DebugColor color) => str;

    /// <summary>With clearFixes the prefix and postfix serve this text only.</summary>
    public static string WrapLog(this string str, bool clearFixes = false)
    {
        var text = GlobalLogWrapper.Prefix + str + GlobalLogWrapper.Postfix;
        if (clearFixes) GlobalLogWrapper.Reset();
        return text;
    }

    /// <summary>"1,3,5-7" → 1, 3, 5, 6, 7. An open end of a range is min or max.</summary>
    public static IEnumerable<int> QueryToIndices(this string query, int min = 0, int max = int.MaxValue - 1)
    {
        foreach (var piece in query.Split(',', StringSplitOptions.RemoveEmptyEntries))
            if (IsNumber(piece, out var single)) yield return single;
            else if (ReadRange(piece, min, max) is var (start, end))
                for (long i = start; i <= end; i++) yield return (int)i; // an int would never pass the greatest one
            else Log.Plain(piece + "은 변환할 수 없습니다.");
    }

    static (int, int)? ReadRange(string piece, int min, int max)
    {
        if (piece.Split('-') is not [var before, var after]) return Refuse("나눠진 부분이 하이픈으로 연결되어 있지 않습니다: " + piece);
        if (before.Length > 0 && !IsNumber(before, out min)) return Refuse($"하이픈 앞을 숫자로 변환할 수 없습니다: {piece} -> {before}");
        if (after.Length > 0 && !IsNumber(after, out max)) return Refuse($"하이픈 뒤를 숫자로 변환할 수 없습니다: {piece} -> {after}");
        return max < min ? Refuse("시작 숫자가 뒤 숫자보다 큽니다. " + piece) : (min, max);
    }

    static (int, int)? Refuse(string why)
    {
        Log.Plain(why);
        return null;
    }

    static bool IsNumber(string text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
