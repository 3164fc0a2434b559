namespace Pexmora;

/// <summary>Shows notes to the player while the game is closed. It knows them by their index only.</summary>
interface IAlarmDevice
{
    void Init();
    void Register(int index, string title, string message, DateTime date, bool isSoundEnabled, bool bigText, string? pictureName, string? background);
    void Unregister(IReadOnlyList<Alarm.Entry> entries, int index);
    void AllUnregister(IReadOnlyList<Alarm.Entry> entries);
}
