using System.Runtime.InteropServices;

namespace Fennoway.Engine;

/// <summary>The library that .NET itself needs for its cultures, so it is there. Its functions carry its version in their names.</summary>
static class Icu
{
    const int OldestVersion = 50, NewestVersion = 120;

    sealed class Library
    {
        public readonly nint Handle;
        public readonly int Version;

        public Library()
        {
            for (Version = NewestVersion; Version >= OldestVersion; Version--)
                if (NativeLibrary.TryLoad($"libicuuc.so.{Version}", out Handle)) return;
        }
    }

    /// <summary>0 where there is none.</summary>
    public static nint Function(string name)
    {
        var icu = Run.Get<Library>();
        return icu.Handle != 0 && NativeLibrary.TryGetExport(icu.Handle, $"{name}_{icu.Version}", out var function) ? function : 0;
    }
}
