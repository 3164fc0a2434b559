using KestromPlatform.Thessil;

namespace KestromPlatform.Lumeth.Template;

public abstract class LeaderboardPersonItem : LeaderboardItem
{
    protected override bool IsMine => ((LumethPersonItemData)Data!).UserId == ThessilHelper.UserId;

    public override void SetData(LumethItemData data)
    {
        base.SetData(data);
        var person = (LumethPersonItemData)data;
        Show(person.TeamName ?? "", person.HasTeam ? person.TeamBadgeIndex : -1, "CLEARED", person.Score2);
    }
}
