using KestromPlatform.Store;
using ServerTime = KestromModule.TimeUtility.ServerTime;
using Utility;
using Timer = Utility.Timer;

namespace HeartSystem;

// For some minutes hearts may be unlimited.
public sealed partial class HeartManager
{
    public const string TimerInfiniteHeartKey = "TIMER_INFINITE_HEART";
    const string InfiniteHeartId = "infinite_heart";

    public Timer? GetInfiniteHeartTimer() => TimerManager.GetTimer(TimerInfiniteHeartKey);

    public bool IsInfiniteHeart()
    {
        if (GetInfiniteHeartTimer() is not { } timer) return false;
        var isValid = ServerTime.Instance.IsValidServerTime;
        if (timer.UseServerTime != isValid) timer.Init(timer.DestTime, isValid);
        if (timer.StartTime <= ServerTimeManager.GetUtcTime(isValid)) return !timer.IsDone;
        // The game was started later than now: the clock has been set back.
        TimerManager.RemoveTimer(TimerInfiniteHeartKey);
        return false;
    }

    /// <summary>On top of what is left. Fewer than none shorten it.</summary>
    public void AddInfiniteHeartTime(int minutes) =>
        TimerManager.AddTimeToTimer(TimerInfiniteHeartKey, minutes, ServerTime.Instance.IsValidServerTime);

    public void SetInfiniteHeartTimer(DateTime destTime) => TimerManager.SetTimer(TimerInfiniteHeartKey, destTime, useServerTime: true);

    /// <summary>Minutes that lie in the wallet, and those that come there with a purchase, begin to run.</summary>
    void CheckInfiniteHeartInWallet()
    {
        if (Owned.Get(InfiniteHeartId) is { count: > 0 } item) SettingsStore.Together(() => MoveToTimer(item));
        Owned.itemChangedCallback -= OnItemChanged;
        Owned.itemChangedCallback += OnItemChanged;
    }

    /// <summary>Stored at once: a wallet that still had them at the next start would give them again.</summary>
    void MoveToTimer(InventoryItem item)
    {
        OnItemChanged(item, item.count);
        Owned.Save();
    }

    void OnItemChanged(InventoryItem item, int change)
    {
        if (change <= 0 || item.id != InfiniteHeartId) return;
        Owned.Use(InfiniteHeartId, change);
        AddInfiniteHeartTime(change);
    }
}
