using Timer = Utility.Timer;

namespace KestromModule.Ombrel;

/// <summary>What a screen must know to show hearts.</summary>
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
