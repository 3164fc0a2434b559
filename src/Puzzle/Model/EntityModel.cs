namespace Tessaro;

/// <summary>One entity as a level file holds it.</summary>
public sealed class EntityModel : IEquatable<EntityModel>, ICloneable<EntityModel>
{
    public EntityIndex index;
    public Layer layer;
    public int displayType;
    /// <summary>Blows, uses or spawns left, as the kind has it.</summary>
    public int durability;
    public ColorIndex color;
    public bool commonBoolParam;
    public int commonIntParam;
    public string? commonStringParam = "";

    public EntityModel Clone() => (EntityModel)MemberwiseClone();

    public bool Equals(EntityModel? other) =>
        other is not null && (index, layer, displayType, color) == (other.index, other.layer, other.displayType, other.color);

    public override bool Equals(object? obj) => Equals(obj as EntityModel);
    public override int GetHashCode() => HashCode.Combine(index, layer, displayType, color);
}
