namespace Fennoway.Game;

/// What an event tells about its icon on the main page.
public interface IEventGainHandler
{
    bool CanAnimation();
    /// Since the page was last seen.
    int GetCurrentProgressInGame();
    int GetCurrentProgress();
    int GetMaxProgress();
    Task GainAnimation();
    void OnComplete();
}
