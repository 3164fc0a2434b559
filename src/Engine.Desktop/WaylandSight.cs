using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// <summary>Under Wayland most desktops don't tell that a window is hidden. They only ask for no more pictures of it.</summary>
sealed unsafe partial class WaylandSight
{
    const string Library = "libwayland-client.so.0";
    const uint FrameOfSurface = 3;
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    readonly nint surface, callback;
    readonly delegate* unmanaged[Cdecl]<nint, nint, uint, void>* listener;
    /// <summary>Not 0 while the desktop owes an answer. It writes there itself.</summary>
    readonly int* waits;
    long asked;

    public WaylandSight(SDL_Window* window)
    {
        surface = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WAYLAND_SURFACE_POINTER, 0);
        if (surface == 0) return;
        callback = NativeLibrary.GetExport(NativeLibrary.Load(Library), "wl_callback_interface");
        listener = (delegate* unmanaged[Cdecl]<nint, nint, uint, void>*)NativeMemory.Alloc((nuint)sizeof(nint));
        *listener = &Answer;
        waits = (int*)NativeMemory.AllocZeroed(sizeof(int));
    }

    public bool IsLost => surface != 0 && *waits != 0 && Stopwatch.GetElapsedTime(asked) > Patience;

    /// <summary>Before a picture is shown: the desktop answers when it wants the next one.</summary>
    public void Ask()
    {
        if (surface == 0 || *waits != 0) return;
        nint newId = 0;
        var question = wl_proxy_marshal_array_constructor(surface, FrameOfSurface, &newId, callback);
        if (question == 0) return;
        (*waits, asked) = (1, Stopwatch.GetTimestamp());
        wl_proxy_add_listener(question, listener, waits);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Answer(nint waits, nint question, uint time)
    {
        *(int*)waits = 0;
        wl_proxy_destroy(question);
    }

    [LibraryImport(Library)] private static partial nint wl_proxy_marshal_array_constructor(nint proxy, uint request, void* arguments, nint kind);
    [LibraryImport(Library)] private static partial int wl_proxy_add_listener(nint proxy, void* listener, void* data);
    [LibraryImport(Library)] private static partial void wl_proxy_destroy(nint proxy);
}
