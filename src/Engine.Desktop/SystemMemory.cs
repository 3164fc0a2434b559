using System.Runtime.InteropServices;

namespace Fennoway.Engine.Desktop;

public static partial class SystemMemory
{
    const int MmapThreshold = -3, LargeBlock = 256 << 10;

    /// Boards and sheets of sprites come and go. On its heap Linux would keep the room of each of them, 10 MB more for every level played.
    public static void ReturnLargeBlocks()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = SetOption(MmapThreshold, LargeBlock); }
        catch (EntryPointNotFoundException) { } // another C library, with a heap of its own kind
    }

    /// Drawings hold memory that the garbage collector does not see. Left alone, it would come a few times in an evening.
    public static void CollectDrawings() => GC.Collect(2, GCCollectionMode.Forced, blocking: false);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
