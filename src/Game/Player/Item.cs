namespace Record;

/// What the game keeps in the wallet.
public enum Item
{
    Coin = 0,
    ReadyMagnet = 1,
    ReadyExtraSlot = 2,
    PlayUndo = 3,
    PlayReturn = 4,
    PlayShuffle = 5,
    RemoveAds = 6,
    Continue = 7,
    Heart = 8,
    /// Minutes of unlimited hearts.
    InfiniteHeart = 9,
}
