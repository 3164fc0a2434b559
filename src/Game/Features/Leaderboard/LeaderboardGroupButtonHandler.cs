namespace KestromPlatform.Lumeth.Template;

/// Which list is shown. Friends are everywhere: for them there is no second bar.
public sealed class LeaderboardGroupButtonHandler : Component
{
    GroupButton[] groupBtns = [];
    SubGroupButton[] subGroupBtns = [];
    Node subGroups = null!;
    ILeaderboardGroupButtonListener? listener;

    /// 680 wide, counted from its upper edge.
    public static LeaderboardGroupButtonHandler Build()
    {
        var handler = Kit.Box(0, 0).Add<LeaderboardGroupButtonHandler>();
        handler.groupBtns =
        [
            GroupButton.Build("Players", Group.Players, SubGroup.Global, SubGroup.Local).At(-224, 0),
            GroupButton.Build("Teams", Group.Team, SubGroup.Global, SubGroup.Local).At(0, 0),
            GroupButton.Build("Friends", Group.Friends).At(224, 0),
        ];
        handler.subGroupBtns = [SubGroupButton.Build("Global", SubGroup.Global).At(-93, 0), SubGroupButton.Build("Local", SubGroup.Local).At(93, 0)];
        handler.Holds(
            Bar(680, 78, [.. handler.groupBtns]).At(0, -39),
            handler.subGroups = Bar(380, 62, [.. handler.subGroupBtns]).At(0, -125));
        return handler;
    }

    static Image Bar(float width, float height, params ReadOnlySpan<Node> buttons) => Kit.Field(width, height, Kit.Ink, height * 0.36f).Holds(
        Kit.Field(width - 8, height - 8, Color.Of("#4557BE"), height * 0.36f - 4)).Holds(buttons);

    /// Once; the page may be entered again and again.
    public void Init(Group groupType, SubGroup subGroupType, IReadOnlyList<Group> supportGroupTypes)
    {
        if (listener != null) return;
        listener = Node.GetComponentInParentRecursive<ILeaderboardGroupButtonListener>();
        foreach (var button in groupBtns)
        {
            button.Node.Active = supportGroupTypes.Contains(button.GroupType);
            button.Clicked += () => OnClickGroupBtn(button);
        }
        foreach (var button in subGroupBtns) button.Clicked += () => OnClickSubGroupBtn(button);
        RedrawToggles(groupType, subGroupType);
    }

    void OnClickGroupBtn(GroupButton groupBtn)
    {
        ButtonFeedback.Play();
        RedrawToggles(groupBtn.GroupType, groupBtn.DefaultSubGroupType);
        listener?.OnClickGroupButton(groupBtn);
    }

    void OnClickSubGroupBtn(SubGroupButton subGroupBtn)
    {
        ButtonFeedback.Play();
        foreach (var button in subGroupBtns) button.SetToggle(button == subGroupBtn);
        listener?.OnClickSubGroupButton(subGroupBtn);
    }

    void RedrawToggles(Group groupType, SubGroup subType)
    {
        foreach (var button in groupBtns) button.SetToggle(button.GroupType == groupType);
        foreach (var button in subGroupBtns) button.SetToggle(button.SubGroupType == subType);
        subGroups.Active = HasSubGroups(groupType);
    }

    public bool HasSubGroups(Group groupType) => GetGroupButton(groupType).SupportSubGroupTypes.Count > 0;
    public GroupButton GetGroupButton(Group groupType) => groupBtns.Single(button => button.GroupType == groupType);
    public SubGroupButton GetSubGroupButton(SubGroup subType) => subGroupBtns.Single(button => button.SubGroupType == subType);
}
