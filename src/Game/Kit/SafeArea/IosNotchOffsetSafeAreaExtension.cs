using System.Numerics;

namespace KestromModule.Utility;

/// <summary>Moves the edges on phones with a notch, where the system tells of one. Nothing uses it yet.</summary>
public sealed class IosNotchOffsetSafeAreaExtension : AbstractSafeAreaExtension
{
    /// <summary>Shares of the screen's height, upwards.</summary>
    public float topRatioOffset { get; set; }
    public float bottomRatioOffset { get; set; }
    /// <summary>Takes this device for such a phone; in test builds only.</summary>
    public bool fakeDevice { get; set; }

    public static bool IsNotchDevice => Device.Info.Kind == DeviceKind.Ios
        && Vector2.DistanceSquared(new Vector2(Device.SafeArea.Width, Device.SafeArea.Height), Screen.Size) >= 1e-10f;

    public override bool NeedUpdate() => false;
    public override void ChangeSafeAreaInPixel(ref Rect safeArea) { }

    public override void ChangeSafeAreaInRatio(ref Rect safeArea)
    {
        if (IsNotchDevice || fakeDevice && Profile.IsEnableCheat) ChangeOffset(ref safeArea);
    }

    public void ChangeOffset(ref Rect safeArea) =>
        safeArea = Rect.Between(safeArea.X, safeArea.Y + bottomRatioOffset, safeArea.Right, safeArea.Top + topRatioOffset);
}
