using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// <summary>The window on the desktop: shows every frame, hears the player, and ends the game when it is closed.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    static readonly SKColor Lawn = SKColor.Parse("#AADF8B");

    /// <summary>From the middle of the picture, and the pixels that its file has for each unit.</summary>
    static readonly Vector2 NamePlace = new(0, 454);
    const float NameSharpness = 1.5f;

    readonly Host host;
    readonly WindowPlace place;
    readonly SDL_Window* window;
    readonly WindowEvents events;
    readonly FramePace pace = new(static () => SDL_GetTicksNS() / 1e9, static seconds => SDL_DelayNS((ulong)(seconds * 1e9)));
    readonly PosixSignalRegistration[] signals;
    readonly Timer tidying;
    int? lastLoss;
    SoundDevice? sound;

    internal WindowSurface Surface { get; set; }

    /// <summary>A size given here is for this time only; without one the window comes back where it was.</summary>
    public GameWindow(Host host, string title, string dataFolder, (int Width, int Height)? size = null)
    {
        this.host = host;
        SystemMemory.KeepSmall();
        // The window system takes its time to answer. Meanwhile another core wakes up the drawing.
        var name = Task.Run(() => Decoration("logo.png"));
        SDL_SetAppMetadata(title, Device.Info.AppVersion, Device.Info.AppId);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        // Else it would bring in OpenGL to show what was drawn without it.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        // Else it looks for a Wayland session first and complains in the terminal.
        if (!SystemLibraries.HasWayland) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);
        // Where nobody started a message bus, it would try to start one itself, again and again.
        if (!SystemLibraries.HasMessageBus) SDL_setenv_unsafe("DBUS_SESSION_BUS_ADDRESS"u8, "disabled:"u8, 1);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw SystemLibraries.Explain(SDL_GetError() ?? "");
        SystemLibraries.OutliveRefusals();
        place = new WindowPlace(dataFolder, size);
        Surface = Open(title);
        window = Surface.Window;
        place.Restore(window);
        Surface.Fit();
        Greet(name.GetAwaiter().GetResult());
        ShowIcon();
        events = new WindowEvents(host, window);
        MouseCursor.Connect(static hide => { if (hide) SDL_HideCursor(); else SDL_ShowCursor(); });
        signals = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(s => PosixSignalRegistration.Create(s, AskToEnd))];
        Clipboard.Connect(() => SDL_GetClipboardText() ?? "", text => SDL_SetClipboardText(text));
        Browser.Connect(url => { if (!SDL_OpenURL(url)) Log.Warning($"No browser for {url}: {SDL_GetError()}"); });
        // First what the start left behind, while the player looks around, rather than on the way into a level.
        tidying = new(_ =>
        {
            SystemMemory.CollectDrawings();
            Frame.Post(() => Surface.Tidy());
        }, null, TimeSpan.FromSeconds(5), TimeSpan.FromMinutes(1));
    }

    /// <summary>With the graphics card, where there is one that can be used.</summary>
    WindowSurface Open(string title)
    {
        if (CardSurface.HasCard)
        {
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
            var drawn = Make(title, SDL_WindowFlags.SDL_WINDOW_OPENGL);
            if (drawn != null && CardSurface.Open(drawn) is { } card) return card;
            SDL_DestroyWindow(drawn);
        }
        var plain = Make(title, 0);
        // Under Wayland the library shows even this with OpenGL.
        if (plain == null || SDL_GetWindowSurface(plain) == null) throw SystemLibraries.Explain(SDL_GetError() ?? "");
        return new PlainSurface(plain);
    }

    SDL_Window* Make(string title, SDL_WindowFlags kind) => SDL_CreateWindow(title, place.Width, place.Height,
        kind | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);

    /// <summary>Shows frame after frame until the game ends.</summary>
    public void Run()
    {
        while (!host.IsOver)
        {
            events.Take();
            if (host.IsOver) break;
            if (App.IsPaused)
            {
                SDL_WaitEventTimeout(null, 250);
                pace.Restart();
                continue;
            }
            place.Follow(window);
            Surface.Fit();
            host.Step(pace.Next(Surface.FollowScreen()));
            if (!Renderer.Changed.IsEmpty) Show();
            if (sound == null) BeginSound();
            else sound.FindLostCard();
        }
        place.Remember(window);
    }

    void Show()
    {
        events.BeforeShowing();
        if (!Surface.Show(Renderer.Changed)) Replace();
    }

    void Replace()
    {
        Log.Error("The graphics card has lost the picture");
        Surface.Dispose();
        // One that loses the next picture too is left alone.
        Surface = Frame.Number != lastLoss + 1 && CardSurface.Open(window) is { } card ? card : new PlainSurface(window);
        lastLoss = Frame.Number;
    }

    /// <summary>Whoever ends the program from outside closes its window.</summary>
    static void AskToEnd(PosixSignalContext signal)
    {
        signal.Cancel = true;
        var end = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&end);
    }

    /// <summary>None where it is missing or damaged: nobody needs it to play.</summary>
    static SKBitmap? Decoration(string file)
    {
        var picture = SKBitmap.Decode(Resources.PathOf(file));
        if (picture == null) Log.Warning($"The picture {file} cannot be read");
        return picture;
    }

    /// <summary>The game's name, right where its first page shows it.</summary>
    void Greet(SKBitmap? name)
    {
        SDL_ShowWindow(window);
        if (place.FillsScreen)
        {
            // Under Wayland it would keep the size of a first picture that does not fill it.
            SDL_SyncWindow(window);
            Surface.Fit();
        }
        if (!Surface.ShowAlone(name, Screen.ToWindow(NamePlace), Screen.Scale / NameSharpness, Lawn)) Replace();
        name?.Dispose();
        Console.WriteLine("The window is open");
    }

    void ShowIcon()
    {
        using var icon = Decoration("icon.png");
        if (icon == null) return;
        var pixels = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(window, pixels);
        SDL_DestroySurface(pixels);
    }

    /// <summary>After the game's first frame, which need not wait for the sound card.</summary>
    void BeginSound()
    {
        sound = new SoundDevice();
        // Not for the log, which may be silent: whoever started the program can wait for this line.
        Console.WriteLine("The game is shown");
    }

    /// <summary>Writes what the window shows as a PNG. A graphics card has only what was drawn in this frame.</summary>
    public void SavePicture(string file) => Surface.Save(file);

    public void Dispose()
    {
        tidying.Dispose();
        foreach (var signal in signals) signal.Dispose();
        sound?.Dispose();
        Surface.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
