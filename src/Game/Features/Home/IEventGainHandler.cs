namespace Fennoway.Game;

/// <summary>What an event tells about its icon on the main page.</summary>
public interface IEventGainHandler
{
    bool CanAnimation();
    /// <summary>Since the page was last seen.</summary>
    int GetCurrentProgressInGame();
    int GetCurrentProgress();
    int GetMaxProgress();
    Task GainAnimation();
    void OnComplete();
}
