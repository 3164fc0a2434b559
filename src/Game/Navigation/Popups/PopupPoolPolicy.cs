using KestromModule.PexoPool;

namespace KestromModule.Ombrel;

/// <summary>Takes popups from the pool, and gives them back. Nothing uses it yet.</summary>
public sealed class PopupPoolPolicy : IPopupMemoryPolicy
{
    readonly Dictionary<string, Node> popupInstances = [];

    public Task<IPopupHandler?> LoadPopup(string popupName)
    {
        if (!popupInstances.TryGetValue(popupName, out var popup) && Pool.GetItem(popupName) is { } item)
        {
            // The pool hands it out awake, but a popup that is seen already is not shown.
            (item.Active, item.Name) = (false, popupName);
            popupInstances[popupName] = popup = item;
        }
        return Task.FromResult(popup?.Get<IPopupHandler>());
    }

    public bool DestroyPopup(string popupName)
    {
        if (!popupInstances.Remove(popupName, out var popup)) return false;
        Pool.AbandonImmediate(popup);
        return true;
    }
}
