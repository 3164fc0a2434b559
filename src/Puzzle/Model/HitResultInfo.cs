namespace Tessaro;

/// <summary>What a blow did to an entity; "prevent" keeps it from what lies above on the same tile.</summary>
public readonly record struct HitResultInfo(HitResult hitResult, bool prevent);
