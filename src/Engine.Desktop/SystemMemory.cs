using System.Runtime.InteropServices;

namespace Fennoway.Engine.Desktop;

public static partial class SystemMemory
{
    const int TrimThreshold = -1, MmapThreshold = -3, LargeBlock = 320 << 10, MostHeaps = -8;

    /// <summary>Boards and sheets of sprites come and go. On its heap Linux would keep the room of each of them, 10 MB more for every level played.
    /// And it would open a heap for nearly every thread that draws, each with gaps of its own.
    /// What fades needs some memory in each frame, which is not to be given back and asked for again each time.</summary>
    public static void KeepSmall()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(MmapThreshold, LargeBlock);
            _ = SetOption(MostHeaps, 2);
            _ = SetOption(TrimThreshold, 1 << 20);
        }
        catch (EntryPointNotFoundException) { } // another C library, with a heap of its own kind
    }

    /// <summary>Drawings hold memory that the garbage collector does not see. Left alone, it would come a few times in an evening.</summary>
    public static void CollectDrawings() => GC.Collect(2, GCCollectionMode.Forced, blocking: false);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
