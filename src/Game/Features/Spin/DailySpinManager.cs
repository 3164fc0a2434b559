namespace Fennoway.Game;

/// Knows whether the day's spin is used, and tells those who show it.
public sealed class DailySpinManager : Singleton<DailySpinManager>
{
    const string Key = "DailySpinGetDidToday";

    readonly List<IEventView> views = [];

    /// A day in the future counts too: who sets the clock back has to wait for it.
    public bool GetDidToday() => DatePrefsHelper.GetDidToday(Key, willBlameToAbuse: true);
    public void SetDidToday(bool did) => DatePrefsHelper.SetDidToday(Key, did);

    public void AddView(IEventView view) => views.Add(view);
    public void RemoveView(IEventView view) => views.Remove(view);

    public void SendRedraw()
    {
        foreach (var view in views.ToArray()) view.Redraw();
    }
}
