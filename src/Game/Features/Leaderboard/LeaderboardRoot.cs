using System.Numerics;

namespace KestromPlatform.Lumeth.Template;

/// One ranked list at a time, and above it the choice which.
public sealed class LeaderboardRoot : Component, ILeaderboardGroupButtonListener, ILeaderboardItemClickListener, ILeaderboardStateListener
{
    /// The list begins so far below the bars.
    const float List = 176, SubGroups = 78;

    static readonly Group[] supportGroupTypes = [Group.Players, Group.Team, Group.Friends];

    float head;
    Group currentGroup;
    SubGroup currentSubGroup;
    LeaderboardGroupButtonHandler groupBtnHandler = null!;
    HoverBubble showTeamBubble = null!;
    Node indicatorPlace = null!;

    public LeaderboardHandler leaderboard { get; private set; } = null!;
    public LeaderboardStateIndicator stateIndicator { get; private set; } = null!;
    public IReadOnlyList<Group> SupportGroupTypes => supportGroupTypes;

    /// Fills what it lies in, except for so much at its head and its foot.
    public static LeaderboardRoot Build(float head, float foot)
    {
        var root = new Node("Leaderboard").Fill().Add<LeaderboardRoot>();
        root.head = head;
        root.Holds(
            root.leaderboard = LeaderboardHandler.Build(foot),
            root.indicatorPlace = Fitting(root.stateIndicator = LeaderboardStateIndicator.Build()),
            Fitting(root.groupBtnHandler = LeaderboardGroupButtonHandler.Build()).At(0, -head, Side.Top),
            root.showTeamBubble = HoverBubble.Build("Show team"));
        return root;
    }

    static Node Fitting(Node part)
    {
        var place = Kit.Box(0, 0, part);
        place.Add<FitsScreen>(fits => fits.Width = 700);
        return place;
    }

    public void Init()
    {
        stateIndicator.Init();
        groupBtnHandler.Init(currentGroup, currentSubGroup, supportGroupTypes);
    }

    protected override void WhenEnabled() => showTeamBubble.OnClickBubble += OnClickShowTeamBubble;
    protected override void WhenDisabled() => showTeamBubble.OnClickBubble -= OnClickShowTeamBubble;

    public void Refresh()
    {
        Abandon();
        Redraw();
    }

    public void Abandon() => leaderboard.Abandon();

    public void ChangeLeaderboard(Group groupType, SubGroup subGroupType)
    {
        if ((groupType, subGroupType) != (currentGroup, currentSubGroup)) Abandon();
        (currentGroup, currentSubGroup) = (groupType, subGroupType);
        Redraw();
    }

    void Redraw()
    {
        // Without a second bar the list takes its room.
        var top = head + List - (groupBtnHandler.HasSubGroups(currentGroup) ? 0 : SubGroups);
        indicatorPlace.At(0, -top, Side.Top);
        leaderboard.BeginAt(top);
        leaderboard.Redraw(currentGroup, currentSubGroup);
    }

    public void OnClickGroupButton(GroupButton groupButton) => ChangeLeaderboard(groupButton.GroupType, groupButton.DefaultSubGroupType);
    public void OnClickSubGroupButton(SubGroupButton subGroupButton) => ChangeLeaderboard(currentGroup, subGroupButton.SubGroupType);

    public void OnClickLeaderboardItem(LumethItemData data, Vector2 position)
    {
        if (!string.IsNullOrEmpty(data.TeamId)) showTeamBubble.ShowWithData(new Vector3(position, 0), data.TeamId);
    }

    public void OnChangeLeaderboardState(LeaderboardState state) =>
        stateIndicator.ChangeState(state, isEmpty: currentGroup == Group.Friends && leaderboard.Table.Count == 0);

    /// Teams have no page of their own: it is shown where it stands among the others.
    void OnClickShowTeamBubble(object? data)
    {
        ExternalFunctionsDelegate.ShowTeamInfoPopup(data as string);
        leaderboard.Sought = data as string;
        groupBtnHandler.GetGroupButton(Group.Team).Click();
    }
}
