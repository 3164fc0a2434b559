using System.Numerics;

namespace Utility.CustomMouse;

/// <summary>A mouse cursor drawn by the game: one picture for the open hand, one for the pressing one.</summary>
public sealed class CustomMouse : Component
{
    const int AboveEverything = 32000;

    sealed class State { public CustomMouse? Instance; }

    Image image = null!;
    Picture[] textureCaches = [];
    Vector2 cursorPointCache;
    float size = 1;

    public Picture[] cursorTexture { get; set; } = [];
    /// <summary>The point that points, from the pictures' upper left.</summary>
    public Vector2 cursorPoint { get; set; }
    public bool IsShowing { get; private set; }
    public float Size { get => size; set => size = MathF.Max(value, 0); }

    static CustomMouse customMouse => Run.Get<State>().Instance ??=
        Resources.Build(nameof(CustomMouse), Scene.Kept.Root)!.Get<CustomMouse>()!;

    public static Node Build()
    {
        var root = new Node().Fill();
        root.Add<Canvas>(canvas => (canvas.Order, canvas.IsDeaf) = (AboveEverything, true));
        root.Add<CustomMouse>(mouse =>
        {
            mouse.image = new Node("Cursor", root) { Active = false }.Add<Image>();
            mouse.cursorTexture = [Picture.Art("finger").Scaled(0.5f), Picture.Art("finger").Scaled(0.46f)];
            mouse.cursorPoint = new Vector2(15, 4);
        });
        return root;
    }

    public static void Show()
    {
        if (!customMouse.IsShowing) customMouse.ShowCustomMouse();
    }

    public static void Hide() => customMouse.HideCustomMouse();

    public void ShowCustomMouse(float size = 1)
    {
        CacheScaledTextures(size);
        Put(0);
        SetShowing(true);
    }

    public void HideCustomMouse() => SetShowing(false);

    void SetShowing(bool shows) => IsShowing = image.Node.Active = MouseCursor.IsHidden = shows;

    public void CacheScaledTextures(float size)
    {
        Size = size;
        textureCaches = Array.ConvertAll(cursorTexture, texture => ScaleTexture(texture, Size));
        cursorPointCache = cursorPoint * Size;
    }

    public static Picture ScaleTexture(Picture texture, float scale) => texture.Scaled(scale);

    protected override void LateInFrame()
    {
        if (!IsShowing) return;
        if (Controls.WentDown("MouseLeft")) Put(1);
        else if (Controls.WentUp("MouseLeft")) Put(0);
        image.Node.Anchored = Controls.Pointer + (image.Node.Size / 2 - cursorPointCache) * new Vector2(1, -1);
    }

    void Put(int which)
    {
        image.Picture = textureCaches[which];
        image.FitToPicture();
    }
}
