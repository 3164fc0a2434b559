using System.Numerics;

namespace Utility.Global;

/// <summary>Draws the upper and the lower edge in by a part of the device's insets. Nothing uses it yet.</summary>
public sealed class MinMaxSafeArea : Component
{
    const float Share = 0.4f;

    protected override void WhenCreated() => ApplySafeArea();

    public void ApplySafeArea()
    {
        var area = Device.SafeArea;
        var (low, high) = (area.Y * Share, (Screen.Size.Y - area.Top) * Share);
        Node.Anchored += new Vector2(0, low * (1 - Node.Pivot.Y) - high * Node.Pivot.Y);
        Node.Extent -= new Vector2(0, low + high);
    }
}
