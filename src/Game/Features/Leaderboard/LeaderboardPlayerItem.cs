using KestromPlatform.Thessil;
using Record;

namespace KestromPlatform.Lumeth.Template;

public sealed class LeaderboardPlayerItem : LeaderboardPersonItem
{
    /// <summary>Behind all who have a place.</summary>
    const int NoRank = 1001;

    public static Node Build() => Build<LeaderboardPlayerItem>();

    public override bool TrySetMyDefaultData()
    {
        var cleared = PlayerInfo.HighestOpenedLevelIndex;
        var mine = new LumethPlayerItemData();
        mine.SetData(new PlayerItemData
        {
            userId = ThessilHelper.UserId,
            name = LumethHelper.ExFunctions?.MyName,
            country = LumethHelper.Country,
            score1 = cleared,
            score2 = cleared,
        }, NoRank);
        SetData(mine);
        return true;
    }
}
