namespace Fennoway.Game;

/// How long the race still takes.
public sealed class OstrelRaceTimer : Component
{
    public Label timerTMP { get; private set; } = null!;

    /// Under the title of the race.
    public static OstrelRaceTimer Build()
    {
        var plate = Kit.TimeLeft();
        return On(plate, plate.Label);
    }

    /// Hangs below the button that leads to the race.
    public static OstrelRaceTimer BuildSmall()
    {
        var text = Kit.Bold("", 24, Color.White, room: 100);
        return On(Kit.Field(116, 38, Kit.Ink, 19).Holds(Kit.Field(109, 31, Color.Of(Tone.Blue.Wall), 15.5f), text), text);
    }

    static OstrelRaceTimer On(Node plate, Label text) => plate.Add<OstrelRaceTimer>(timer => timer.timerTMP = text);
}
