namespace KestromModule.Ombrel;

/// <summary>Where it is willing, it takes the place of every popup's own animation.</summary>
public interface IGlobalPopupAnimation : IPopupAnimation
{
    bool CanAnimateIn(string popupName);
    bool CanAnimateOut(string popupName);
}
