using Timer = Utility.Timer;

namespace KestromModule.Ombrel;

/// What a screen must know to show hearts.
public interface IHeartStatusMediator
{
    int GetCurrentHeartCount();
    bool IsInfiniteHeart();
    int GetMaxHeartCount();
    Timer? GetInfiniteHeartTimer();
    Timer? GetHeartTimer();
    bool IsFull();
    void AddInfiniteHeartTime(int amount);
}
