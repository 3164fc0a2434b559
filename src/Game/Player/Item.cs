namespace Record;

/// <summary>What the game keeps in the wallet.</summary>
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
    /// <summary>Minutes of unlimited hearts.</summary>
    InfiniteHeart = 9,
}
