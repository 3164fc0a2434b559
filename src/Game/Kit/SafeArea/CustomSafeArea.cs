using KestromModule.Utility;

namespace Utility;

/// <summary>Keeps a part of the device's insets only, or none of them at a side. Nothing uses it yet.</summary>
public sealed class CustomSafeArea : AbstractSafeAreaExtension
{
    public bool top { get; set; } = true;
    public bool bottom { get; set; } = true;
    /// <summary>The share of an inset that is kept.</summary>
    public float sensitivity { get; set; } = 0.6f;

    public override bool NeedUpdate() => false;
    public override void ChangeSafeAreaInPixel(ref Rect safeArea) { }

    public override void ChangeSafeAreaInRatio(ref Rect safeArea)
    {
        safeArea = bottom
            ? Rect.Between(safeArea.X, safeArea.Y * sensitivity, safeArea.Right, safeArea.Top)
            : Rect.Between(0, 0, safeArea.Right, safeArea.Top);
        safeArea = top
            ? Rect.Between(safeArea.X, safeArea.Y, safeArea.Right, 1 - (1 - safeArea.Top) * sensitivity)
            : Rect.Between(safeArea.X, safeArea.Y, 1, 1);
    }
}
