using HeartSystem;

namespace Fennoway.Game;

/// <summary>What the player loses when they give up a level: two cards of 278 by 268, of which only the true ones are seen.</summary>
public sealed class LostItemHolder : Component
{
    Node heart = null!;
    Plaque winstreak = null!;

    public static LostItemHolder Build()
    {
        Node heart = Kit.LostHeart();
        var winstreak = Kit.LostStreak();
        return Kit.Row(568, 268, 12, heart, winstreak).Add<LostItemHolder>(holder => (holder.heart, holder.winstreak) = (heart, winstreak));
    }

    static bool LosesHeart => !HeartManager.Instance.IsInfiniteHeart() && HeartManager.Instance.GetCurrentHeartCount() > 0;

    /// <summary>Shows them and tells how many they are. To be asked in each frame: unlimited hearts may end meanwhile, or a heart come.</summary>
    public int Setup()
    {
        var streak = WinstreakManager.Instance.CurrentWinStreak;
        (heart.Active, winstreak.Node.Active, winstreak.Text) = (LosesHeart, streak > 0, $"{streak}");
        return (heart.Active ? 1 : 0) + (streak > 0 ? 1 : 0);
    }
}
