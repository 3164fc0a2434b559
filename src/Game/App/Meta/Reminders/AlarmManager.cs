namespace Fennoway.Game;

/// Reminds the player of the game while it is closed. There are no reminders yet.
public sealed class AlarmManager : Singleton<AlarmManager>
{
    public void RegisterAlarms() { }
    public void ToggleAlarms(bool enable) { }
}
