namespace KestromModule.Utility;

/// <summary>Keeps a layout made for upright screens from growing too wide. Nothing uses it yet.</summary>
public sealed class PortraitSafeArea : AbstractSafeAreaExtension
{
    int previousWidth, previousHeight;

    public float maxScreenWidth { get; set; } = 3;
    public float maxScreenHeight { get; set; } = 4;

    public override bool NeedUpdate()
    {
        var (width, height) = ((int)Screen.Size.X, (int)Screen.Size.Y);
        if (width == previousWidth && height == previousHeight) return false;
        (previousWidth, previousHeight) = (width, height);
        return true;
    }

    public override void ChangeSafeAreaInPixel(ref Rect safeArea) { }

    public override void ChangeSafeAreaInRatio(ref Rect safeArea)
    {
        float aspect = Screen.Size.X / Screen.Size.Y, widest = maxScreenWidth / maxScreenHeight;
        if (aspect <= widest) return;
        var cut = (aspect - widest) / aspect;
        safeArea = safeArea with { X = safeArea.X + cut / 2, Width = safeArea.Width - cut };
    }
}
