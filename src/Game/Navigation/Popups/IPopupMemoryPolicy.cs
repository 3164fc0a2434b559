namespace KestromModule.Ombrel;

/// Where popups come from and go to.
public interface IPopupMemoryPolicy
{
    /// None when there is no such popup.
    Task<IPopupHandler?> LoadPopup(string popupName);
    /// False for a popup that it does not hold.
    bool DestroyPopup(string popupName);
}
