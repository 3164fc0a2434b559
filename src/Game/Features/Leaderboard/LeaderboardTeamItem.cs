namespace KestromPlatform.Lumeth.Template;

public sealed class LeaderboardTeamItem : LeaderboardItem
{
    protected override bool IsMine => Data!.TeamId == LumethHelper.ExFunctions?.MyTeamId;

    public static Node Build() => Build<LeaderboardTeamItem>();

    public override void SetData(LumethItemData data)
    {
        base.SetData(data);
        var team = (LumethTeamItemData)data;
        Show(LocalizationHelper.Format("{0}/{1} members", team.MemberCount, LumethHelper.TeamCapacity), team.TeamBadgeIndex, "SCORE", team.Score);
    }
}
