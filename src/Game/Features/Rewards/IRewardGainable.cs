using System.Numerics;

namespace Fennoway.Game;

/// Where rewards fly to.
public interface IRewardGainable
{
    /// In the world: the counter that this reward belongs to.
    Vector3 GetEndPosition(RewardInfo reward);
    void OnArrived(RewardInfo reward);
}
