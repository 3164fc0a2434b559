namespace Tessaro;

/// <summary>What helps the player: two before a level, three in it.</summary>
public enum BoosterIndex
{
    None = 0,
    ReadyBoosterMagnet = 1,
    ReadyBoosterExtraSlot = 2,
    PlayBoosterUndo = 3,
    PlayBoosterReturn = 4,
    PlayBoosterShuffle = 5,
}
