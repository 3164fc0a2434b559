namespace KestromModule.Ombrel;

/// <summary>Makes the overlays below it known, for as long as it lives. Its scene begins without popups. Nothing uses it yet.</summary>
public sealed class OverlayParent : Component
{
    OverlayHandler[] overlays = [];

    protected override void WhenCreated()
    {
        PopupManager.Clear();
        overlays = [.. Node.AllBelow<OverlayHandler>(withInactive: true)];
        foreach (var overlay in overlays)
        {
            overlay.Node.Active = false;
            OverlayManager.Add(overlay.Node.Name, overlay);
        }
    }

    protected override void WhenDestroyed()
    {
        foreach (var overlay in overlays) OverlayManager.Remove(overlay.Node.Name);
    }
}
