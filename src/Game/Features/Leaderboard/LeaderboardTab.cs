using KestromModule.TabSwiper;
using Utility;

namespace KestromPlatform.Lumeth.Template;

/// <summary>The tab on the right.</summary>
public sealed class LeaderboardTab : Tab
{
    const float Bar = 140, TabButtons = 136;

    LeaderboardRoot leaderboardRoot = null!;

    public override TabType TabType => MainPageTabType.Leaderboard;

    public static Node Build()
    {
        var root = new Node(nameof(LeaderboardTab));
        var tab = root.Add<LeaderboardTab>();
        return root.Holds(
            Kit.ListGround(),
            tab.leaderboardRoot = LeaderboardRoot.Build(Bar, TabButtons),
            Kit.ListBar());
    }

    public override void Initialize(TabSwiper parentTabSwiper)
    {
        base.Initialize(parentTabSwiper);
        leaderboardRoot.Init();
    }

    public override void Refresh() => leaderboardRoot.Refresh();

    public override void OnWillLoad()
    {
        base.OnWillLoad();
        leaderboardRoot.Refresh();
        ConnectionStepLogHelper.SendEnterTabLeaderboard();
    }

    public override void OnDidUnload()
    {
        base.OnDidUnload();
        leaderboardRoot.Abandon();
    }

    /// <summary>The lists are filled before it has arrived.</summary>
    protected override void InitOnDidLoadComponents() { }
}
