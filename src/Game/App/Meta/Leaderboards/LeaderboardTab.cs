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
            Kit.Art("trophy", 2.4f, Shade.Lift).At(0, 90),
            Kit.Bold("Coming soon", 44, Kit.Soft).At(0, -90),
            Kit.ListBar());
    }
}
