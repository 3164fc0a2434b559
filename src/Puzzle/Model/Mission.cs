namespace Tessaro;

public sealed class Mission : ICloneable<Mission>
{
    public EntityModel entity = new();
    public int count;

    public Mission Clone() => new() { entity = entity.Clone(), count = count };
}
