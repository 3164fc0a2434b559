namespace Utility.Reward;

/// <summary>A reward and how heavy it weighs in a draw.</summary>
public sealed class RewardAndProbInfo(RewardType type, string itemId, int count, int probability) : RewardInfo(type, itemId, count)
{
    public int probability { get; set; } = probability;
}
