namespace KestromModule.Ombrel;

/// <summary>Builds a popup from the template of its name, and destroys it.</summary>
public sealed class PopupInstantiatePolicy(bool willUseExistingParent = false) : IPopupMemoryPolicy
{
    readonly Node popupParent = willUseExistingParent
        ? Scene.First<PopupParent>(withInactive: true)!.Node
        : new Node("Popup Parent", Scene.Kept.Root).Fill();
    readonly Dictionary<string, Node> popupInstances = [];

    public Task<IPopupHandler?> LoadPopup(string popupName)
    {
        if (!popupInstances.TryGetValue(popupName, out var popup) && Create(popupName) is { } created)
            popupInstances[popupName] = popup = created;
        return Task.FromResult(popup?.Get<IPopupHandler>());
    }

    public bool DestroyPopup(string popupName)
    {
        if (!popupInstances.Remove(popupName, out var popup)) return false;
        popup.Destroy();
        return true;
    }

    /// <summary>Asleep: its code runs when it is shown first.</summary>
    Node? Create(string popupName)
    {
        if (Resources.Build(popupName) is not { } popup) return null;
        (popup.Active, popup.Name) = (false, popupName);
        popup.SetParent(popupParent, keepPlace: false);
        return popup;
    }
}
