namespace Fennoway.Game;

/// Counts the levels won in a row. It is not open to anyone yet.
public sealed class WinstreakManager : Singleton<WinstreakManager>
{
    public int CurrentWinStreak => 0;
    public bool IsAvailable => false;
    public bool IsMaxWinStreak => false;
    public bool NeedShowOpenPopup => false;

    public void AddWinStreak() { }
    public void FailWinStreak() { }
}
