namespace KestromModule.Ombrel;

/// <summary>Where popups come from and go to.</summary>
public interface IPopupMemoryPolicy
{
    /// <summary>None when there is no such popup.</summary>
    Task<IPopupHandler?> LoadPopup(string popupName);
    /// <summary>False for a popup that it does not hold.</summary>
    bool DestroyPopup(string popupName);
}
