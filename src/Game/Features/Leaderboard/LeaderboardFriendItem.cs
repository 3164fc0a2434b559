using Tessaro;

namespace Fennoway.Game;

public sealed class LeaderboardFriendItem : LeaderboardItem
{
    public static Node Build() => Build<LeaderboardFriendItem>();

    public void Show(int rank, string name, string team, ColorIndex? badge, int level, bool isOwn) =>
        Show(rank, name, team, badge, "LEVEL", level, isOwn);
}
