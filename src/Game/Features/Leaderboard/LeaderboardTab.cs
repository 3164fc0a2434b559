using KestromModule.TabSwiper;

namespace Fennoway.Game;

/// The tab on the right. There are no leaderboards yet.
public sealed class LeaderboardTab : Tab
{
    public override TabType TabType => MainPageTabType.Leaderboard;

    public static Node Build()
    {
        var root = new Node(nameof(LeaderboardTab));
        root.Add<LeaderboardTab>();
        return root.Holds(
            Kit.ListGround(),
            LeaderboardRoot.Build(),
            Kit.ListBar());
    }
}
