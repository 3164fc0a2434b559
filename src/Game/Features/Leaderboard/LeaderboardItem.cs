using KestromModule.Localization;
using KestromModule.PexoPool;
using Tessaro;

namespace Fennoway.Game;

/// A row of a ranked list, 680 by 118. Light runs over the player's own now and then.
public abstract class LeaderboardItem : Component
{
    const int MaxRank = 1000;

    ListRow row = null!;
    Node glint = null!;

    protected static Node Build<T>() where T : LeaderboardItem, new()
    {
        var row = Kit.ListRow();
        row.Node.Add<Recycler>();
        row.Node.Add<T>(item => (item.row, item.glint) = (row, Kit.Glint(672, 103, 26).At(0, 3)));
        return row.Holds(row.Node.Get<T>()!.glint);
    }

    /// Beyond the last rank that counts there is no exact place.
    protected void Show(int rank, string name, string second, ColorIndex? badge, string unit, int value, bool isOwn)
    {
        var place = rank < 1 ? "-" : rank > MaxRank ? $"{MaxRank}+" : $"{rank}";
        row.Show(place, name, second, badge, LocalizationHelper.GetString(unit), $"{value}", isOwn);
        glint.Active = isOwn;
    }
}
