using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>The picture in its window: always 1560 units high and as wide as the window's shape gives, within the shapes of phones.
/// In a wide window its colours go on beside it; a very narrow one has calm bars above and below.</summary>
public static class Screen
{
    public const float Height = 1560, Narrowest = 660, Widest = 880;

    sealed class State
    {
        public Vector2 Window = new(720, Height), Size = new(720, Height);
        public float Scale = 1, Limit = Widest;
        public event Action? Resized;
        public void Tell() => Resized?.Invoke();
    }

    static State My => Run.Get<State>();

    /// <summary>In units of the picture. What the game takes for the size of its screen.</summary>
    public static Vector2 Size => My.Size;
    /// <summary>In pixels.</summary>
    public static Vector2 Window => My.Window;
    /// <summary>Pixels for each unit of the picture.</summary>
    public static float Scale => My.Scale;
    /// <summary>The picture's upper left corner in the window, in pixels.</summary>
    public static Vector2 Corner => (Window - Size * Scale) / 2;
    /// <summary>The picture in the window. A pixel that it covers only in part is none of its own: there even a full cover would let shine through
    /// what lies below.</summary>
    internal static SKRectI Pixels
    {
        get
        {
            // By a trace, as places are sums of floats.
            var (from, to) = (Corner - new Vector2(0.01f), Window - Corner + new Vector2(0.01f));
            return new SKRectI((int)MathF.Ceiling(from.X), (int)MathF.Ceiling(from.Y), (int)to.X, (int)to.Y);
        }
    }
    /// <summary>How wide the picture may become now. Tools of the desktop take more than a phone has.</summary>
    public static float Limit
    {
        get => My.Limit;
        set
        {
            if (My.Limit == value) return;
            My.Limit = value;
            Fit();
        }
    }
    public static event Action Resized { add => My.Resized += value; remove => My.Resized -= value; }

    /// <summary>The window tells its size in pixels.</summary>
    public static void Resize(float width, float height)
    {
        if (width < 1 || height < 1 || My.Window == new Vector2(width, height)) return;
        My.Window = new Vector2(width, height);
        Fit();
    }

    static void Fit()
    {
        var my = My;
        my.Size = new Vector2(Math.Clamp(Height * my.Window.X / my.Window.Y, Narrowest, my.Limit), Height);
        my.Scale = Math.Min(my.Window.X / my.Size.X, my.Window.Y / Height);
        Scene.Fit(my.Size);
        my.Tell();
    }

    /// <summary>Whether that place of the world is seen at all; pages wait beside the picture, below the bars.</summary>
    internal static bool Shows(Vector2 world) => Math.Abs(world.X) <= Size.X / 2 && Math.Abs(world.Y) <= Size.Y / 2;

    /// <summary>From pixels of the window, y down, to the world's units, which begin in the middle of the picture.</summary>
    public static Vector2 ToWorld(Vector2 pixels) => (pixels - Window / 2) / Scale * new Vector2(1, -1);
    public static Vector2 ToWindow(Vector2 world) => world * new Vector2(1, -1) * Scale + Window / 2;

    /// <summary>From the world with y down to pixels of the window.</summary>
    internal static SKMatrix ToPixels => SKMatrix.CreateScaleTranslation(Scale, Scale, Window.X / 2, Window.Y / 2);
}
