using Record;
using Utility;
using Timer = Utility.Timer;

namespace HeartSystem;

/// <summary>The player's lives: a failed level costs one, and one comes back every half hour until there are five.</summary>
public sealed partial class HeartManager : Singleton<HeartManager>, IHeartStatusMediator
{
    public const int MAX_HEART = 5;
    public const int HEART_CHARGE_MINUTE = 30;
    public const string TimerHeartKey = "TIMER_HEART";
    const string InterruptionKey = "HeartManager_GameInterruption";

    bool hasCheckedWallet;
    /// <summary>What is marked as interrupted is a level of this game, not of the last one.</summary>
    bool isMarkOwn;

    /// <summary>A level that its maker tries out costs nothing.</summary>
    public bool IsTryOut { get; set; }

    static DateTime StandardTime => ServerTimeManager.GetUtcCurrentServerTime();
    static int Count => Wallet.GetItemCount(Item.Heart);

    public int GetMaxHeartCount() => MAX_HEART;
    public bool IsFull() => GetCurrentHeartCount() > MAX_HEART - 1;
    public bool CanUseHeart(int useCount) => IsInfiniteHeart() || GetCurrentHeartCount() >= useCount;
    /// <summary>Its end is the moment of the next heart.</summary>
    public Timer? GetHeartTimer() => TimerManager.GetTimer(TimerHeartKey);

    /// <summary>Also lets the next heart come when its time is over: one with each call.</summary>
    public int GetCurrentHeartCount()
    {
        if (GetHeartTimer() is not { } timer) return FillUp();
        CheckOnce();
        // It never takes longer: the clock was ahead when the last heart was used.
        if (timer.Span > TimeSpan.FromMinutes(HEART_CHARGE_MINUTE)) StartTimer();
        if (Count < MAX_HEART && timer.IsDone) Charge(timer);
        return Count;
    }

    public void UseHeart(int useCount, string? where = null)
    {
        if (IsTryOut || IsInfiniteHeart()) return;
        var count = GetCurrentHeartCount();
        if (count == MAX_HEART) StartTimer();
        if (Math.Min(useCount, count) is > 0 and var used) Wallet.Use(Item.Heart, used);
    }

    /// <summary>As far as there is room.</summary>
    public void AddHeart(int amount, string? where = null)
    {
        var room = MAX_HEART - Count;
        var added = Math.Min(amount, room);
        Debugger.Log($"<color=white>AddHeart: {amount}, addableCount: {room}, realAddCount: {added}</color>");
        if (added > 0) Wallet.Gain(Item.Heart, added);
    }

    public void SetMaxHeart(string? where = null) => Wallet.Gain(Item.Heart, MAX_HEART - Count);

    /// <summary>In the player's time zone; the earliest date there is when they are full already.</summary>
    public DateTime GetHeartFullTime()
    {
        var count = GetCurrentHeartCount();
        if (count >= MAX_HEART || GetHeartTimer() is not { } timer) return DateTime.MinValue;
        return TimeZoneInfo.ConvertTimeFromUtc(timer.DestTime.AddMinutes(HEART_CHARGE_MINUTE * (MAX_HEART - 1 - count)), Clock.Zone);
    }

    /// <summary>Takes away what is too much.</summary>
    public void UpdateTimer()
    {
        if (GetCurrentHeartCount() - MAX_HEART is > 0 and var excess) UseHeart(excess);
    }

    /// <summary>Set while a level is played, a game that was closed meanwhile costs a heart at the next start.</summary>
    public void SetHeartCheckerForInterruptiveQuit(bool willSet)
    {
        // What the last game left behind is paid first.
        GetCurrentHeartCount();
        isMarkOwn = true;
        SettingsStore.SetInt(InterruptionKey, willSet ? 1 : 0);
    }

    public void OnResetTime()
    {
        TimerManager.RemoveTimer(TimerInfiniteHeartKey);
        StartTimer();
    }

    public void OnChangeTime() { }

    static void StartTimer() => TimerManager.SetTimer(TimerHeartKey, StandardTime.AddMinutes(HEART_CHARGE_MINUTE), useServerTime: true);

    /// <summary>The first start, or a timer that cannot be read any more.</summary>
    int FillUp()
    {
        TimerManager.SetTimer(TimerHeartKey, StandardTime, useServerTime: true);
        Wallet.Gain(Item.Heart, MAX_HEART - Count);
        hasCheckedWallet = false;
        return MAX_HEART;
    }

    /// <summary>The timer moves on from where it was, so that a long absence is caught up with call by call.</summary>
    static void Charge(Timer timer)
    {
        Debugger.Log($"<color=white>Timer Charged: {timer.DestTime}, {Clock.Now}</color>");
        if (Count < MAX_HEART - 1) TimerManager.SetTimer(TimerHeartKey, timer.DestTime.AddMinutes(HEART_CHARGE_MINUTE), useServerTime: true);
        Wallet.Gain(Item.Heart, 1);
    }

    void CheckOnce()
    {
        if (hasCheckedWallet) return;
        hasCheckedWallet = true;
        CheckInfiniteHeartInWallet();
        if (isMarkOwn || SettingsStore.GetInt(InterruptionKey) != 1) return;
        // Stored together with the heart, so that it costs only one.
        SetHeartCheckerForInterruptiveQuit(false);
        UseHeart(1);
    }
}
