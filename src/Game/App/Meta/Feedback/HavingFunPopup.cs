namespace Popups;

/// Asks whether the player likes the game. It doesn't ask yet.
public abstract class HavingFunPopup : BasePopupHandler
{
    public static bool NeedShowPopup => false;
}
