namespace Fennoway.Game;

/// Which list is shown. Friends are everywhere: for them there is no second bar.
public sealed class LeaderboardGroupButtonHandler : Component
{
    GroupButton[] groupBtns = [];
    SubGroupButton[] subGroupBtns = [];
    Node subGroups = null!;

    /// 680 wide, counted from its upper edge.
    public static LeaderboardGroupButtonHandler Build()
    {
        var handler = Kit.Box(0, 0).Add<LeaderboardGroupButtonHandler>();
        handler.groupBtns = [GroupButton.Build("Players").At(-224, 0), GroupButton.Build("Teams").At(0, 0), GroupButton.Build("Friends").At(224, 0)];
        handler.subGroupBtns = [SubGroupButton.Build("Global").At(-93, 0), SubGroupButton.Build("Local").At(93, 0)];
        handler.Holds(
            Bar(680, 78, [.. handler.groupBtns]).At(0, -39),
            handler.subGroups = Bar(380, 62, [.. handler.subGroupBtns]).At(0, -125));
        handler.RedrawToggles(0, 0);
        return handler;
    }

    static Image Bar(float width, float height, params ReadOnlySpan<Node> buttons) => Kit.Field(width, height, Kit.Ink, height * 0.36f).Holds(
        Kit.Field(width - 8, height - 8, Color.Of("#4557BE"), height * 0.36f - 4)).Holds(buttons);

    public void RedrawSubGroupButtons(bool areShown) => subGroups.Active = areShown;

    public void RedrawToggles(int group, int subGroup)
    {
        for (var i = 0; i < groupBtns.Length; i++) groupBtns[i].SetToggle(i == group);
        for (var i = 0; i < subGroupBtns.Length; i++) subGroupBtns[i].SetToggle(i == subGroup);
    }
}
