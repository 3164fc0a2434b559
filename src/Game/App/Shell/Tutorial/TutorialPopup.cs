namespace Popups;

public class TutorialPopup : BasePopupHandler
{
    sealed class State { public bool CanTouch; }

    /// Whether the things it points at take taps yet.
    public static bool CanTouch { get => Run.Get<State>().CanTouch; set => Run.Get<State>().CanTouch = value; }
}
