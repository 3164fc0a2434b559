namespace Fennoway.Game;

/// All over the world, or in the player's country.
public sealed class SubGroupButton : LeaderboardChoice
{
    public static SubGroupButton Build(string text) => Build<SubGroupButton>(text, 186, 54, 28, Tone.Sky);
}
