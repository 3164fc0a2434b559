namespace Tessaro;

/// <summary>A cell of the board in play.</summary>
public sealed class Tile(TileModel model) : ICloneable<Tile>
{
    /// <summary>Its own copy: a game never changes the level.</summary>
    public TileModel Model { get; } = model.Clone();

    // Scratch of the route search.
    public int Cost { get; set; }
    public Tile? Parent { get; set; }

    public int Index => Model.index;
    public bool IsOpened => Model.isOpened;
    public int X => Model.X;
    public int Y => Model.Y;

    public IReadOnlyDictionary<Layer, Entity> Entities => Model.EntityDict;
    public Entity? Piece => Model.ByLayer.GetValueOrDefault(Layer.Piece);

    /// <summary>The entities from the lowest layer up.</summary>
    internal IList<Entity> Stack => Model.ByLayer.Values;

    public bool CanPassThrough
    {
        get
        {
            if (!IsOpened) return false;
            var stack = Stack;
            for (var i = 0; i < stack.Count; i++)
                if (!stack[i].CanPassThrough) return false;
            return true;
        }
    }

    public bool HasInvisibleCorver => Stack.Any(entity => entity is InvisibleCover);

    /// <summary>False, and nothing changes, when the layer is taken.</summary>
    public bool AddEntity(Entity entity)
    {
        if (Entities.ContainsKey(entity.Layer)) return false;
        Model.AddEntity(entity);
        return true;
    }

    public bool RemoveLayer(Layer layer) => Entities.TryGetValue(layer, out var entity) && Model.RemoveEntity(entity);

    public Tile Clone() => new(Model);
    public override string ToString() => $"[{X}, {Y}] {Index}";
}
