using System.Numerics;

namespace Fennoway.Game;

/// <summary>Where rewards fly to.</summary>
public interface IRewardGainable
{
    /// <summary>In the world: the counter that this reward belongs to.</summary>
    Vector3 GetEndPosition(RewardInfo reward);
    void OnArrived(RewardInfo reward);
}
