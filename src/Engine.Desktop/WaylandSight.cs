using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// <summary>Under Wayland many desktops don't tell that a window is hidden. They only ask for no more pictures of it.</summary>
sealed unsafe partial class WaylandSight(SDL_Window* window)
{
    const string Library = "libwayland-client.so.0";
    const uint FrameOfSurface = 3;
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    /// <summary>Not 0 while the desktop owes an answer. It writes there itself, perhaps when the window has gone.</summary>
    readonly int* waits = (int*)NativeMemory.AllocZeroed(sizeof(int));
    long asked;

    public bool IsLost => *waits != 0 && Stopwatch.GetElapsedTime(asked) > Patience;

    /// <summary>The window was made anew. What was asked for the old one, nobody answers.</summary>
    public void Forget() => *waits = 0;

    /// <summary>Before a picture is shown: the desktop answers when it wants the next one.</summary>
    public void Ask()
    {
        var surface = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WAYLAND_SURFACE_POINTER, 0);
        if (surface == 0 || *waits != 0) return;
        nint newId = 0;
        var question = wl_proxy_marshal_array_constructor(surface, FrameOfSurface, &newId, Callback.Kind);
        if (question == 0) return;
        (*waits, asked) = (1, Stopwatch.GetTimestamp());
        wl_proxy_add_listener(question, Callback.Listener, waits);
    }

    /// <summary>Only where there is Wayland.</summary>
    static class Callback
    {
        public static readonly nint Kind = NativeLibrary.GetExport(NativeLibrary.Load(Library), "wl_callback_interface");
        public static readonly delegate* unmanaged[Cdecl]<nint, nint, uint, void>* Listener = Listen();

        static delegate* unmanaged[Cdecl]<nint, nint, uint, void>* Listen()
        {
            var listener = (delegate* unmanaged[Cdecl]<nint, nint, uint, void>*)NativeMemory.Alloc((nuint)sizeof(nint));
            *listener = &Answer;
            return listener;
        }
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
