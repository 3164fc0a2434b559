using System.Runtime.InteropServices;

namespace Fennoway.Engine;

/// Where words end in Thai and its neighbours, which are written without spaces. That takes a dictionary:
/// the ICU library has one, and .NET itself needs that library, so it is there.
static unsafe class WordBreaks
{
    const int OfLines = 2, NoMore = -1, OldestVersion = 50, NewestVersion = 120;

    sealed class Library
    {
        public readonly delegate* unmanaged<int, byte*, char*, int, int*, nint> Open;
        public readonly delegate* unmanaged<nint, int> Next;
        public readonly delegate* unmanaged<nint, void> Close;

        public Library()
        {
            // Its functions carry its version in their names.
            for (var version = NewestVersion; version >= OldestVersion; version--)
            {
                if (!NativeLibrary.TryLoad($"libicuuc.so.{version}", out var icu)) continue;
                if (!NativeLibrary.TryGetExport(icu, $"ubrk_open_{version}", out var open)) continue;
                Open = (delegate* unmanaged<int, byte*, char*, int, int*, nint>)open;
                Next = (delegate* unmanaged<nint, int>)NativeLibrary.GetExport(icu, $"ubrk_next_{version}");
                Close = (delegate* unmanaged<nint, void>)NativeLibrary.GetExport(icu, $"ubrk_close_{version}");
                return;
            }
        }
    }

    /// Thai, Lao, Burmese and Khmer.
    public static bool IsNeeded(char c) => c is >= '\u0E00' and <= '\u0EFF' or >= '\u1000' and <= '\u109F' or >= '\u1780' and <= '\u17FF';

    /// The places where a line may end, or none where the text needs no dictionary or there is none.
    public static HashSet<int>? Of(string text)
    {
        var isNeeded = false;
        foreach (var c in text) isNeeded |= IsNeeded(c);
        if (!isNeeded) return null;
        var icu = Run.Get<Library>();
        if (icu.Open == null) return null;

        var status = 0;
        fixed (char* letters = text)
        fixed (byte* language = "th\0"u8)
        {
            var breaks = icu.Open(OfLines, language, letters, text.Length, &status);
            if (status > 0 || breaks == 0) return null;
            var places = new HashSet<int>();
            for (int at; (at = icu.Next(breaks)) != NoMore;) places.Add(at);
            icu.Close(breaks);
            return places;
        }
    }
}
