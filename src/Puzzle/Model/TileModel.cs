namespace Tessaro;

/// <summary>One tile as a level file holds it, and the entities that a game makes of it.</summary>
public sealed class TileModel : ICloneable<TileModel>
{
    public int index;
    public bool isOpened;
    public List<EntityModel> entityModels = [];

    List<Entity>? entities;
    SortedList<Layer, Entity>? entityDict;

    public int Index => index;
    public bool IsOpened => isOpened;
    public int X => index % Constants.Width;
    public int Y => index / Constants.Width;

    /// <summary>What lies here in this game; the stored list stays as it was.</summary>
    public List<Entity> Entities => entities ??= entityModels.ConvertAll(Utility.GetEntity);
    public IReadOnlyDictionary<Layer, Entity> EntityDict => ByLayer;

    /// <summary>The lowest first. Replaced at every change, so that a walk over it survives what it sets off.</summary>
    internal SortedList<Layer, Entity> ByLayer => entityDict ??= GetEntityDictionary(Entities);

    public void AddEntity(Entity entity)
    {
        Entities.Add(entity);
        UpdateEntityDict();
    }

    public bool RemoveEntity(Entity entity)
    {
        var removed = Entities.Remove(entity);
        UpdateEntityDict();
        return removed;
    }

    public void UpdateEntityDict() => entityDict = GetEntityDictionary(Entities);

    public static SortedList<Layer, Entity> GetEntityDictionary(IEnumerable<Entity> entities)
    {
        var map = new SortedList<Layer, Entity>();
        foreach (var entity in entities) map.Add(entity.Layer, entity);
        return map;
    }

    /// <summary>A copy of the stored fields; it makes entities of its own.</summary>
    public TileModel Clone() => new()
    {
        index = index,
        isOpened = isOpened,
        entityModels = entityModels?.ConvertAll(model => model.Clone()) ?? [],
    };
}
