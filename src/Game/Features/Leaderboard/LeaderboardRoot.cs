using System.Numerics;

namespace KestromPlatform.Lumeth.Template;

/// <summary>One ranked list at a time, and above it the choice which. Friends can be chosen where there are any.</summary>
public sealed class LeaderboardRoot : Component, ILeaderboardGroupButtonListener, ILeaderboardItemClickListener, ILeaderboardStateListener
{
    /// <summary>The list begins so far below the bars.</summary>
    const float List = 176, SubGroups = 78;

    float head;
    Group currentGroup;
    SubGroup currentSubGroup;
    LeaderboardGroupButtonHandler groupBtnHandler = null!;
    HoverBubble showTeamBubble = null!;
    Node indicatorPlace = null!;

    public LeaderboardHandler leaderboard { get; private set; } = null!;
    public LeaderboardStateIndicator stateIndicator { get; private set; } = null!;
    public IReadOnlyList<Group> SupportGroupTypes { get; private set; } = [];

    /// <summary>Fills what it lies in, except for so much at its head and its foot.</summary>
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
        groupBtnHandler.Init(currentGroup, currentSubGroup);
        OfferFriends(false);
    }

    protected override void WhenEnabled() => showTeamBubble.OnClickBubble += OnClickShowTeamBubble;
    protected override void WhenDisabled() => showTeamBubble.OnClickBubble -= OnClickShowTeamBubble;

    public void Refresh()
    {
        Abandon();
        Redraw();
        LookForFriendsAsync().Forget();
    }

    /// <summary>Without an answer it stays as it was.</summary>
    async Task LookForFriendsAsync()
    {
        var friends = await LumethHelper.GetFriendItemDataCollection();
        if (IsAlive && friends.HasData) OfferFriends(friends.Any(friend => !friends.IsMine(friend)));
    }

    void OfferFriends(bool hasAny)
    {
        SupportGroupTypes = hasAny ? [Group.Players, Group.Team, Group.Friends] : [Group.Players, Group.Team];
        groupBtnHandler.Offer(SupportGroupTypes);
        if (!SupportGroupTypes.Contains(currentGroup)) groupBtnHandler.Choose(groupBtnHandler.GetGroupButton(Group.Players));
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

    public void OnChangeLeaderboardState(LeaderboardState state) => stateIndicator.ChangeState(state);

    /// <summary>Teams have no page of their own: it is shown where it stands among the others.</summary>
    void OnClickShowTeamBubble(object? data)
    {
        ExternalFunctionsDelegate.ShowTeamInfoPopup(data as string);
        leaderboard.Sought = data as string;
        groupBtnHandler.GetGroupButton(Group.Team).Click();
    }
}
