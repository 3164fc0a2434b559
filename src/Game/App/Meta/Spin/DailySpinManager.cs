namespace Fennoway.Game;

/// The daily spin. There is none yet.
public sealed class DailySpinManager : Singleton<DailySpinManager>
{
    public void SetDidToday(bool did) { }
    public void SendRedraw() { }
}
