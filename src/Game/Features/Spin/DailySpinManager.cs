namespace Fennoway.Game;

/// <summary>Knows whether the day's spin is used, and tells those who show it.</summary>
public sealed class DailySpinManager : Singleton<DailySpinManager>
{
    const string Key = "DailySpinGetDidToday";

    readonly List<IEventView> views = [];

    /// <summary>A day in the future counts too: who sets the clock back has to wait for it.</summary>
    public bool GetDidToday() => DatePrefsHelper.GetDidToday(Key, willBlameToAbuse: true);
    public void SetDidToday(bool did) => DatePrefsHelper.SetDidToday(Key, did);

    public void AddView(IEventView view) => views.Add(view);
    public void RemoveView(IEventView view) => views.Remove(view);

    public void SendRedraw()
    {
        foreach (var view in views.ToArray()) view.Redraw();
    }
}
