namespace KestromPlatform.Store;

/// <summary>What a shop item is paid with.</summary>
public enum ItemType
{
    /// <summary>Real money, through the store.</summary>
    Cash2Item = 0,
    /// <summary>Something that the player does in the game.</summary>
    Action2Item = 1,
}
