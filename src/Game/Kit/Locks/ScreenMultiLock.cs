namespace KestromModule.Core;

/// <summary>Keeps all touches off until every `Lock` has found its `Unlock`. What is seen meanwhile, the latest lock decides.</summary>
public sealed class ScreenMultiLock : IDisposable
{
    sealed class State
    {
        public int Count;
        public IndicatorWithMessage? Indicator;
    }

    public ScreenMultiLock() => Lock();
    public ScreenMultiLock(bool enableCurtain) => Lock(enableCurtain);
    public ScreenMultiLock(string message) => Lock(message);
    public ScreenMultiLock(bool enableCurtain, string message) => Lock(enableCurtain, message);
    public ScreenMultiLock(bool enableCurtain, string message, bool enableIndicator) => Lock(enableCurtain, message, enableIndicator);

    static State My => Run.Get<State>();
    static IndicatorWithMessage Indicator => My.Indicator ??= IndicatorWithMessage.Create();

    public static bool IsLock => My.Count > 0;
    public static string Text { get => Indicator.InternalText; set => Indicator.InternalText = value; }

    public static void Initialize() => _ = Indicator;

    public static void Lock() => Lock(false, "", false);
    public static void Lock(bool enableCurtain) => Lock(enableCurtain, LocalizationHelper.GetString("Loading..."), false);
    public static void Lock(string message) => Lock(true, message, true);
    public static void Lock(bool enableCurtain, string message) => Lock(enableCurtain, message, false);

    public static void Lock(bool enableCurtain, string message, bool enableIndicator)
    {
        LockLog.Called(nameof(ScreenMultiLock));
        My.Count++;
        Indicator.ShowInternal(enableCurtain, message, enableIndicator);
    }

    public static void Unlock()
    {
        LockLog.Unlocked(nameof(ScreenMultiLock));
        if (My.Count == 0)
        {
            Debugger.Verbose("Cannot Unlock: check your Lock,Unlock pair");
            return;
        }
        if (--My.Count == 0) Indicator.HideInternal();
    }

    public void Dispose() => Unlock();
}
