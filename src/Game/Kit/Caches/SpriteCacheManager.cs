namespace KestromModule.ResourceCacheSystem;

public sealed class SpriteCacheManager() : NamedCache<Picture>("<color=red> CANNOT FIND SPRITE: {0}</color>")
{
    /// <summary>Each with the names that it has answered for.</summary>
    readonly Dictionary<SpriteAtlas, List<string>> atlasCache = [];

    public void Add(SpriteCacheScriptable table)
    {
        Add(table.sprites);
        foreach (var atlas in table.atlases) Add(atlas);
    }

    public void Remove(SpriteCacheScriptable table)
    {
        Remove(table.sprites.Keys);
        foreach (var atlas in table.atlases)
            if (atlasCache.Remove(atlas, out var names)) Remove(names);
    }

    public void Add(SpriteAtlas atlas) => atlasCache.TryAdd(atlas, []);
    /// <summary>What it has answered stays.</summary>
    public void Remove(SpriteAtlas atlas) => atlasCache.Remove(atlas);

    protected override Picture? Find(string name)
    {
        foreach (var (atlas, names) in atlasCache)
        {
            if (atlas.GetSprite(name) is not { } found) continue;
            names.Add(name);
            return found;
        }
        return null;
    }
}
