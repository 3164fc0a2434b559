using Tessaro;

namespace Fennoway.Game;

public sealed class LeaderboardPlayerItem : LeaderboardItem
{
    public static Node Build() => Build<LeaderboardPlayerItem>();

    public void Show(int rank, string name, string team, ColorIndex? badge, int level, bool isOwn) =>
        Show(rank, name, team, badge, "LEVEL", level, isOwn);
}
