namespace Fennoway.Engine;

/// <summary>Finds which way each letter of a line runs, by the Unicode rules for mixed text: the ICU library knows them all.
/// An even level runs to the right, an odd one to the left.</summary>
static unsafe class Directions
{
    /// <summary>The first letter with a direction decides for the text; without one it runs to the right.</summary>
    const byte ByFirstLetter = 0xFE;

    /// <summary>One level for each char, or none where everything runs to the right.</summary>
    public static byte[]? Levels(string text)
    {
        if (!text.Any(RunsLeft) || Icu.Function("ubidi_open") is not (not 0 and var open)) return null;
        var bidi = ((delegate* unmanaged<nint>)open)();
        var status = 0;
        try
        {
            fixed (char* letters = text)
            {
                ((delegate* unmanaged<nint, char*, int, byte, nint, int*, void>)Icu.Function("ubidi_setPara"))(bidi, letters, text.Length, ByFirstLetter, 0, &status);
                var levels = ((delegate* unmanaged<nint, int*, byte*>)Icu.Function("ubidi_getLevels"))(bidi, &status);
                return status > 0 ? null : new ReadOnlySpan<byte>(levels, text.Length).ToArray();
            }
        }
        finally { ((delegate* unmanaged<nint, void>)Icu.Function("ubidi_close"))(bidi); }
    }

    /// <summary>From Hebrew to the old Arabic letters, their marks and forms, and the first halves of the rarer scripts.</summary>
    static bool RunsLeft(char c) => c is >= '\u0590' and <= '\u08FF' or '\u200F' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFE'
        or >= '\uD802' and <= '\uD803' or >= '\uD83A' and <= '\uD83B';
}
