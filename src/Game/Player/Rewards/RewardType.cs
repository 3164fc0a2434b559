namespace Fennoway.Game;

/// How the count of a reward is read.
public enum RewardType
{
    COUNT = 0,
    /// Minutes.
    TIME = 1,
    INBOX = 2,
    INFINITE = 3,
    TEST = 4,
}
