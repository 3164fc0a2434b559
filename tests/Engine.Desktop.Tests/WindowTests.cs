using System.Numerics;
using Fennoway.Engine.Desktop;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Fennoway.Tests.Desktop;

/// <summary>The real window, on a screen that SDL keeps in memory.</summary>
public sealed class WindowTests : IDisposable
{
    readonly TestFolder folder = new();
    GameWindow? window;

    string PlaceFile => Path.Combine(folder.Path, "window");

    public void Dispose() => folder.Dispose();

    /// <summary>Runs the game's own loop until the player is through.</summary>
    void Play(Func<Task> player, string lastPlace = "", string? assets = null)
    {
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "dummy"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        if (lastPlace != "") File.WriteAllText(PlaceFile, lastPlace);
        using var host = new Host(new HostOptions { DataFolder = folder.Path });
        if (assets != null) Resources.Folder = assets;
        using var opened = window = new GameWindow(host, "Test", folder.Path, lastPlace == "" ? (360, 640) : null);
        var played = PlayAsync();
        window.Run();
        played.GetAwaiter().GetResult();

        async Task PlayAsync()
        {
            try { await player(); }
            finally { App.Quit(); }
        }
    }

    static async Task Frames(int count)
    {
        for (; count > 0; count--) await Frame.Next();
    }

    static unsafe SDL_Window* Window
    {
        get
        {
            using var windows = SDL_GetWindows();
            return windows![0];
        }
    }

    static unsafe SDL_Surface* Shown => SDL_GetWindowSurface(Window);

    /// <summary>The colour there on the screen, from the upper left.</summary>
    static unsafe string Seen(Vector2 pixel)
    {
        byte r, g, b, a;
        SDL_ReadSurfacePixel(Shown, (int)pixel.X, (int)pixel.Y, &r, &g, &b, &a);
        return $"{r} {g} {b}";
    }

    /// <summary>Another window has lain over it.</summary>
    static unsafe void LosePixels()
    {
        SDL_ClearSurface(Shown, 0, 0, 0, 1);
        var e = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_EXPOSED };
        SDL_PushEvent(&e);
    }

    static unsafe void Lose(GameWindow window)
    {
        LosePixels();
        window.Surface.Dispose();
        window.Surface = new LostSurface(Window);
    }

    sealed unsafe class LostSurface(SDL_Window* window) : WindowSurface(window)
    {
        protected override SKSurface Make(int width, int height) => SKSurface.Create(new SKImageInfo(width, height));
        public override bool Show(SKRegion changed) => false;
    }

    static unsafe void Resize(int width, int height) => SDL_SetWindowSize(Window, width, height);
    static unsafe void FillScreen(bool fills) => SDL_SetWindowFullscreen(Window, fills);

    static unsafe void Mouse(Vector2 pixel, bool isDown, SDLButton button = SDLButton.SDL_BUTTON_LEFT)
    {
        var e = new SDL_Event
        {
            button = new SDL_MouseButtonEvent
            {
                type = isDown ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP,
                button = (byte)button, down = isDown, x = pixel.X, y = pixel.Y,
            },
        };
        SDL_PushEvent(&e);
    }

    static Node Box(Color color, float x, float y, float size)
    {
        var box = new Node("Box", Scene.Current.Root) { Extent = new Vector2(size), Anchored = new Vector2(x, y) };
        box.Add<Image>(image => image.Color = color);
        return box;
    }

    static string SeenOf(Node box) => Seen(Screen.ToWindow(box.Anchored));

    [Fact]
    public void All_that_has_changed_is_seen_and_everything_when_the_window_has_lost_its_pixels() => Play(async () =>
    {
        Node ground = Box(Color.White, 0, 0, 3000), left = Box(new(1, 0, 0), -200, 0, 40), right = Box(new(1, 0, 0), 200, 300, 40);
        await Frames(10);
        Assert.Equal(["255 255 255", "255 0 0", "255 0 0"], new[] { ground, left, right }.Select(SeenOf));
        left.Get<Image>()!.Color = right.Get<Image>()!.Color = new(0, 0, 1);
        await Frames(10);
        Assert.Equal(["0 0 255", "0 0 255"], new[] { left, right }.Select(SeenOf));
        LosePixels();
        await Frames(10);
        Assert.Equal(["255 255 255", "0 0 255"], new[] { ground, left }.Select(SeenOf));
    });

    [Fact]
    public void Without_its_decoration_it_opens_all_the_same() => Play(() => Frames(2), assets: folder.Path);

    [Fact]
    public void A_surface_that_is_lost_gives_way_to_another() => Play(async () =>
    {
        var ground = Box(Color.White, 0, 0, 3000);
        await Frames(2);
        Lose(window!);
        await Frames(3);
        Assert.Equal("255 255 255", SeenOf(ground));
    });

    [Fact]
    public void In_a_wide_window_too_a_click_hits_what_is_seen_there() => Play(async () =>
    {
        var (clicks, box) = (0, Box(Color.White, 200, -300, 40));
        box.Add<Button>().Clicked += () => clicks++;
        await Frames(3);
        foreach (var aside in new[] { 0, 30 })
        {
            var place = Screen.ToWindow(box.Anchored + new Vector2(aside, 0));
            Mouse(place, isDown: true);
            await Frames(2);
            Mouse(place, isDown: false);
            await Frames(2);
        }
        Assert.Equal(1, clicks);
    }, "0 0 1000 600");

    [Fact]
    public void The_mouse_has_a_button_that_goes_back() => Play(async () =>
    {
        await Frames(2);
        Mouse(default, isDown: true, SDLButton.SDL_BUTTON_X1);
        Assert.True(await Frame.Until(() => Controls.WentDown("Escape"), 5));
    });

    [Fact]
    public void A_window_that_was_too_large_for_the_screen_comes_back_smaller() => Play(async () =>
    {
        await Frames(2);
        Assert.InRange(Screen.Window.Y, 300, 1080);
    }, "100 50 600 3000");

    [Fact]
    public void A_window_that_fills_the_screen_comes_back_so_and_returns_to_the_size_it_had_before()
    {
        Play(async () =>
        {
            await Frames(2);
            Resize(450, 700);
            await Frames(2);
            FillScreen(true);
            await Frames(2);
        }, "100 50 360 640");
        Play(async () =>
        {
            await Frames(2);
            var full = Screen.Window;
            FillScreen(false);
            await Frames(2);
            Assert.Equal((new Vector2(1024, 768), new Vector2(450, 700)), (full, Screen.Window));
        }, File.ReadAllText(PlaceFile));
    }
}
