using System.Numerics;

namespace KestromPlatform.Lumeth.Template;

/// <summary>Which list is shown. Friends are everywhere: for them there is no second bar.</summary>
public sealed class LeaderboardGroupButtonHandler : Component
{
    const float GroupWidth = 224, Border = 4;

    GroupButton[] groupBtns = [];
    SubGroupButton[] subGroupBtns = [];
    Node groups = null!, subGroups = null!;
    ILeaderboardGroupButtonListener? listener;

    /// <summary>Up to 680 wide, counted from its upper edge.</summary>
    public static LeaderboardGroupButtonHandler Build()
    {
        var handler = Kit.Box(0, 0).Add<LeaderboardGroupButtonHandler>();
        handler.groupBtns =
        [
            GroupButton.Build("Players", Group.Players, SubGroup.Global, SubGroup.Local),
            GroupButton.Build("Teams", Group.Team, SubGroup.Global, SubGroup.Local),
            GroupButton.Build("Friends", Group.Friends),
        ];
        handler.subGroupBtns = [SubGroupButton.Build("Global", SubGroup.Global).At(-93, 0), SubGroupButton.Build("Local", SubGroup.Local).At(93, 0)];
        handler.Holds(
            handler.groups = Bar(680, 78, [.. handler.groupBtns]).At(0, -39),
            handler.subGroups = Bar(380, 62, [.. handler.subGroupBtns]).At(0, -125));
        return handler;
    }

    static Image Bar(float width, float height, params ReadOnlySpan<Node> buttons)
    {
        var corner = height * 0.36f;
        var (frame, ground) = (Kit.Field(width, height, Kit.Ink, corner), Kit.Field(width - 2 * Border, height - 2 * Border, Color.Of("#4557BE"), corner - Border));
        frame.Slices = ground.Slices = (corner, 0, corner, 0);
        (ground.Node.AnchorMin, ground.Node.AnchorMax, ground.Node.Extent) = (Vector2.Zero, Vector2.One, new Vector2(-2 * Border));
        return frame.Holds(ground).Holds(buttons);
    }

    /// <summary>Once; the page may be entered again and again.</summary>
    public void Init(Group groupType, SubGroup subGroupType)
    {
        if (listener != null) return;
        listener = Node.GetComponentInParentRecursive<ILeaderboardGroupButtonListener>();
        foreach (var button in groupBtns) button.Clicked += () => OnClickGroupBtn(button);
        foreach (var button in subGroupBtns) button.Clicked += () => OnClickSubGroupBtn(button);
        RedrawToggles(groupType, subGroupType);
    }

    /// <summary>There is nothing else to choose.</summary>
    public void Offer(IReadOnlyList<Group> groupTypes)
    {
        var offered = groupBtns.Where(button => groupTypes.Contains(button.GroupType)).ToArray();
        foreach (var button in groupBtns) button.Node.Active = offered.Contains(button);
        for (var i = 0; i < offered.Length; i++) offered[i].At((i - (offered.Length - 1) / 2f) * GroupWidth, 0);
        groups.Extent = new Vector2(GroupWidth * offered.Length + 2 * Border, groups.Extent.Y);
    }

    void OnClickGroupBtn(GroupButton groupBtn)
    {
        ButtonFeedback.Play();
        Choose(groupBtn);
    }

    public void Choose(GroupButton groupBtn)
    {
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
