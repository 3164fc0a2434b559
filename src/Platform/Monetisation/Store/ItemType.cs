namespace KestromPlatform.Store;

/// What a shop item is paid with.
public enum ItemType
{
    /// Real money, through the store.
    Cash2Item = 0,
    /// Something that the player does in the game.
    Action2Item = 1,
}
