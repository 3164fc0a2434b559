namespace Popups;

/// Offers to play on after a failure.
public abstract class ContinuePopup : BasePopupHandler
{
    sealed class State { public int TotalRetryCount; }

    /// Continues taken in this level. Each costs more than the last.
    public static int TotalRetryCount { get => Run.Get<State>().TotalRetryCount; set => Run.Get<State>().TotalRetryCount = value; }
}
