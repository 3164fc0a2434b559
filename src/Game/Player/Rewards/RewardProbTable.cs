namespace Utility.Reward;

public sealed class RewardProbTable(RewardAndProbInfo[] rewards)
{
    public readonly RewardAndProbInfo[] rewards = rewards;

    /// <summary>One of them by chance; none where nothing weighs anything.</summary>
    public RewardInfo? Pick()
    {
        var left = Dice.Range(0, rewards.Sum(reward => reward.probability));
        foreach (var reward in rewards)
            if ((left -= reward.probability) < 0) return reward;
        return null;
    }
}
