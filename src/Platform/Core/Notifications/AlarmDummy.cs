/*
 * Fills the place of a device that cannot show notes: each request is answered with a verbose log
 * line, while its arguments are neither checked nor kept.
 */
namespace Pexmora;

/// <summary>For devices that show nothing while the game is closed.</summary>
sealed class AlarmDummy : IAlarmDevice
{
    public void Init() { }

    public void Register(int index, string title, string message, DateTime date, bool isSoundEnabled, bool bigText, string? pictureName, string? background) =>
        Debugger.Verbose("Pexmora.Alarm - Register");

    public void Unregister(IReadOnlyList<Alarm.Entry> entries, int index) => Debugger.Verbose("Pexmora.Alarm - Unregister");
    public void AllUnregister(IReadOnlyList<Alarm.Entry> entries) => Debugger.Verbose("Pexmora.Alarm - AllUnregister");
}
