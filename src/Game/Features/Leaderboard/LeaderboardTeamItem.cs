using KestromModule.Localization;
using Tessaro;

namespace Fennoway.Game;

public sealed class LeaderboardTeamItem : LeaderboardItem
{
    public static Node Build() => Build<LeaderboardTeamItem>();

    public void Show(int rank, string name, int members, int capacity, ColorIndex badge, int score, bool isOwn) =>
        Show(rank, name, LocalizationHelper.Format("{0}/{1} members", members, capacity), badge, "SCORE", score, isOwn);
}
