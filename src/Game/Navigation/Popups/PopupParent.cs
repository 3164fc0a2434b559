namespace KestromModule.Ombrel;

/// <summary>Makes the popups below it known, for as long as it lives.</summary>
public sealed class PopupParent : Component
{
    List<PopupHandler> popups = [];

    protected override void WhenCreated()
    {
        popups = Node.AllBelow<PopupHandler>(withInactive: true);
        foreach (var popup in popups)
        {
            popup.Hide();
            PopupManager.Add(popup.GetName(), popup);
        }
    }

    protected override void WhenDestroyed()
    {
        foreach (var popup in popups) PopupManager.Remove(popup.GetName());
    }
}
