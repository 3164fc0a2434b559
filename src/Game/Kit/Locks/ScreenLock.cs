namespace KestromModule.Core;

/// <summary>Keeps all touches off. It is on or off: one `Unlock` opens it, however often it was locked.</summary>
public sealed class ScreenLock : IDisposable
{
    sealed class State { public bool IsLock; }

    public ScreenLock() => Lock();
    public ScreenLock(bool enableCurtain) => Lock(enableCurtain);
    public ScreenLock(string message) => Lock(message);
    public ScreenLock(bool enableCurtain, string message) => Lock(enableCurtain, message);
    public ScreenLock(bool enableCurtain, string message, bool enableIndicator) => Lock(enableCurtain, message, enableIndicator);

    public static bool IsLock { get => Run.Get<State>().IsLock; set => Run.Get<State>().IsLock = value; }
    public static string Text { get => IndicatorWithMessage.Text; set => IndicatorWithMessage.Text = value; }

    public static void Lock() => Lock(false, "", false);
    public static void Lock(bool enableCurtain) => Lock(enableCurtain, LocalizationHelper.GetString("Loading..."), false);
    public static void Lock(string message) => Lock(true, message, true);
    public static void Lock(bool enableCurtain, string message) => Lock(enableCurtain, message, false);

    public static void Lock(bool enableCurtain, string message, bool enableIndicator)
    {
        LockLog.Called(nameof(ScreenLock));
        IndicatorWithMessage.Show(enableCurtain, message, enableIndicator);
        IsLock = true;
    }

    public static void Unlock()
    {
        LockLog.Unlocked(nameof(ScreenLock));
        IndicatorWithMessage.Hide();
        IsLock = false;
    }

    public void Dispose() => Unlock();
}
