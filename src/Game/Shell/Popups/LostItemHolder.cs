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

    /// <summary>How many there are to lose.</summary>
    public static int Count => (LosesHeart ? 1 : 0) + (Streak > 0 ? 1 : 0);

    static bool LosesHeart => !HeartManager.Instance.IsInfiniteHeart() && HeartManager.Instance.GetCurrentHeartCount() > 0;
    static int Streak => WinstreakManager.Instance.CurrentWinStreak;

    /// <summary>Shows them and tells how many they are.</summary>
    public int Setup()
    {
        (heart.Active, winstreak.Node.Active) = (LosesHeart, Streak > 0);
        winstreak.Text = $"{Streak}";
        return Count;
    }
}
