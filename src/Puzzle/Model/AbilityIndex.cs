namespace Tessaro;

public enum AbilityIndex
{
    None,
    MagneticAbility,
    ShuffleAbility,
    DestroyEntityOnTileAbility,
    DestroyEntityOnMemoryAbility,
    DiscountMission,
}
