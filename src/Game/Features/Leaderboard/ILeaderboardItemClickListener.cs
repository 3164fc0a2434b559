using System.Numerics;

namespace KestromPlatform.Lumeth.Template;

public interface ILeaderboardItemClickListener
{
    /// <summary>The position is the world's.</summary>
    void OnClickLeaderboardItem(LumethItemData data, Vector2 position);
}
