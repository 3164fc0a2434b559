using System.Numerics;

namespace KestromModule.Utility;

/// <summary>Spreads its panel over the part of the screen that no notch or system bar covers. Nothing uses it yet.</summary>
public sealed class ExtensibleSafeArea : Component
{
    AbstractSafeAreaExtension[] extensions = [];

    /// <summary>For looking at a layout on a device without one; in test builds only.</summary>
    public bool fakeNotch { get; set; }

    public bool NeedUpdate
    {
        get
        {
            foreach (var extension in extensions)
                if (extension.NeedUpdate()) return true;
            return false;
        }
    }

    protected override void WhenStarted()
    {
        extensions = [.. Node.Components.OfType<AbstractSafeAreaExtension>()];
        UpdateAnchor();
    }

    protected override void EachFrame()
    {
        if (NeedUpdate) UpdateAnchor();
    }

    public void UpdateAnchor()
    {
        var (screen, area) = (Screen.Size, Device.SafeArea);
        if (fakeNotch && Profile.IsEnableCheat)
            area = Rect.Between(area.X, area.Y + screen.Y * 0.05f, area.Right, area.Top - screen.Y * 0.05f);
        foreach (var extension in extensions) extension.ChangeSafeAreaInPixel(ref area);
        area = new Rect(area.X / screen.X, area.Y / screen.Y, area.Width / screen.X, area.Height / screen.Y);
        foreach (var extension in extensions) extension.ChangeSafeAreaInRatio(ref area);
        Node.AnchorMin = new Vector2(area.X, area.Y);
        Node.AnchorMax = new Vector2(area.Right, area.Top);
    }
}
