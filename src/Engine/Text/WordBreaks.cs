namespace Fennoway.Engine;

/// <summary>Where words end in Thai and its neighbours, which are written without spaces. That takes a dictionary:
/// the ICU library has one, and .NET itself needs that library, so it is there.</summary>
static unsafe class WordBreaks
{
    const int OfLines = 2, NoMore = -1;

    /// <summary>Thai, Lao, Burmese and Khmer.</summary>
    public static bool IsNeeded(char c) => c is >= '\u0E00' and <= '\u0EFF' or >= '\u1000' and <= '\u109F' or >= '\u1780' and <= '\u17FF';

    /// <summary>The places where a line may end, or none where the text needs no dictionary or there is none.</summary>
    public static HashSet<int>? Of(string text)
    {
        var isNeeded = false;
        foreach (var c in text) isNeeded |= IsNeeded(c);
        if (!isNeeded) return null;
        if (Icu.Function("ubrk_open") is not (not 0 and var open)) return null;

        var status = 0;
        fixed (char* letters = text)
        fixed (byte* language = "th\0"u8)
        {
            var breaks = ((delegate* unmanaged<int, byte*, char*, int, int*, nint>)open)(OfLines, language, letters, text.Length, &status);
            if (status > 0 || breaks == 0) return null;
            var next = (delegate* unmanaged<nint, int>)Icu.Function("ubrk_next");
            var places = new HashSet<int>();
            for (int at; (at = next(breaks)) != NoMore;) places.Add(at);
            ((delegate* unmanaged<nint, void>)Icu.Function("ubrk_close"))(breaks);
            return places;
        }
    }
}
