using System.Globalization;

namespace Fennoway.Engine;

/// <summary>What layout has to know about single letters.</summary>
static class Letters
{
    // Signs that may not begin a line, or end one, in Chinese and Japanese.
    const string NeverFirst = "、。，．・：；？！゛゜ヽヾゝゞ々ー）］｝〕〉》」』】’”％‰℃ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ…,.!?:;)]}%";
    const string NeverLast = "（［｛〔〈《「『【‘“([{$￥＄";
    const string ThaiLeadingVowels = "เแโใไ", ThaiEnds = "ะำๆฯ์ๅ";

    public static bool IsKana(int c) => c is >= 0x3040 and <= 0x30FF or >= 0x31F0 and <= 0x31FF;
    static bool IsThaiConsonant(char c) => c is >= 'ก' and <= 'ฮ';
    /// <summary>Written without spaces, and broken between any two.</summary>
    static bool IsIdeograph(int c) => c is >= 0x2E80 and <= 0x312F or >= 0x3190 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFF00 and <= 0xFFEF or >= 0x20000 and <= 0x3FFFF;

    public static bool IsMark(char c) => char.GetUnicodeCategory(c)
        is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.Format;

    /// <summary>Whether a line may end before the letter at that place. Spaces stay at the end of the line that they close.
    /// The words are those of languages that don't part them.</summary>
    public static bool CanBreakBefore(string text, int at, HashSet<int>? words)
    {
        if (at <= 0 || at >= text.Length || char.IsLowSurrogate(text[at]) || IsMark(text[at])) return false;
        char last = text[at - 1], next = text[at];
        if (IsSpace(next)) return false;
        if (IsSpace(last) || last == '\u200B') return true;
        if (last == '-' && at > 1 && char.IsLetter(text[at - 2]) && char.IsLetter(next)) return true;
        if (NeverFirst.Contains(next) || NeverLast.Contains(last)) return false;
        if (WordBreaks.IsNeeded(last) && WordBreaks.IsNeeded(next)) return words?.Contains(at) ?? StartsThaiSyllable(text, at);
        return IsIdeograph(CodeAt(text, at)) || IsIdeograph(CodeBefore(text, at));
    }

    public static bool IsSpace(char c) => c is ' ' or '\t' or '\u3000' or (>= '\u2000' and <= '\u200A' and not '\u2007');

    /// <summary>Without a dictionary these places are at least certain to begin a syllable.</summary>
    static bool StartsThaiSyllable(string text, int at) =>
        ThaiLeadingVowels.Contains(text[at]) && !ThaiLeadingVowels.Contains(text[at - 1])
        || ThaiEnds.Contains(text[at - 1]) && IsThaiConsonant(text[at]);

    static int CodeAt(string text, int at) => char.IsHighSurrogate(text[at]) && at + 1 < text.Length ? char.ConvertToUtf32(text, at) : text[at];
    static int CodeBefore(string text, int at) => char.IsLowSurrogate(text[at - 1]) && at > 1 ? char.ConvertToUtf32(text, at - 2) : text[at - 1];
}
