namespace Fennoway.Game;

/// One ranked list at a time, and above it the choice which.
public sealed class LeaderboardRoot : Component
{
    const float Bars = 140, List = 316, SubGroups = 78;

    public LeaderboardGroupButtonHandler groupBtnHandler { get; private set; } = null!;
    public LeaderboardTableView table { get; private set; } = null!;
    public LeaderboardStateIndicator stateIndicator { get; private set; } = null!;
    public HoverBubble showTeamBubble { get; private set; } = null!;

    /// Fills the page between its bar and its tabs.
    public static LeaderboardRoot Build()
    {
        var root = new Node("Leaderboard").Fill().Add<LeaderboardRoot>();
        root.Holds(
            root.table = LeaderboardTableView.Build(),
            Fitting(-List, root.stateIndicator = LeaderboardStateIndicator.Build()),
            Fitting(-Bars, root.groupBtnHandler = LeaderboardGroupButtonHandler.Build()),
            root.showTeamBubble = HoverBubble.Build("Show team"));
        root.showTeamBubble.Node.Active = false;
        return root;
    }

    static Node Fitting(float y, Node part)
    {
        var place = Kit.Box(0, 0, part).At(0, y, Side.Top);
        place.Add<FitsScreen>(fits => fits.Width = 700);
        return place;
    }

    /// Without a second bar the list takes its room.
    public void ShowGroup(int group, int subGroup, bool hasSubGroups)
    {
        groupBtnHandler.RedrawSubGroupButtons(hasSubGroups);
        groupBtnHandler.RedrawToggles(group, subGroup);
        table.BeginAt(hasSubGroups ? List : List - SubGroups);
        stateIndicator.At(0, hasSubGroups ? 0 : SubGroups);
    }
}
