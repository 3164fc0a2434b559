namespace Fennoway.Game;

/// <summary>How the count of a reward is read.</summary>
public enum RewardType
{
    COUNT = 0,
    /// <summary>Minutes.</summary>
    TIME = 1,
    INBOX = 2,
    INFINITE = 3,
    TEST = 4,
}
