using System.Numerics;

namespace KestromPlatform.Lumeth.Template;

public interface ILeaderboardItemClickListener
{
    /// The position is the world's.
    void OnClickLeaderboardItem(LumethItemData data, Vector2 position);
}
