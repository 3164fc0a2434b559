namespace Fennoway.Game;

/// Players, teams or friends.
public sealed class GroupButton : LeaderboardChoice
{
    public static GroupButton Build(string text) => Build<GroupButton>(text, 224, 70, 34, Tone.Yellow);
}
