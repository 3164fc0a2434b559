namespace KestromModule.ResourceCacheSystem;

/// <summary>Pictures by name, for every screen.</summary>
public static class SpriteCacheHelper
{
    sealed class State { public SpriteCacheManager? Manager; }

    public static SpriteCacheManager? SpriteCacheManager { get => Run.Get<State>().Manager; set => Run.Get<State>().Manager = value; }

    /// <summary>Takes the place of all that was there; without a table nothing changes.</summary>
    public static void InitializeManually(params SpriteCacheScriptable?[] tables)
    {
        if (tables.All(table => table == null)) return;
        SpriteCacheManager = new SpriteCacheManager();
        foreach (var table in tables.OfType<SpriteCacheScriptable>()) SpriteCacheManager.Add(table);
    }

    public static void AddSpriteCacheScriptable(SpriteCacheScriptable table) => (SpriteCacheManager ??= new SpriteCacheManager()).Add(table);
    public static void RemoveSpriteCacheScriptable(SpriteCacheScriptable table) => SpriteCacheManager?.Remove(table);
    public static void AddSpriteAtlasDynamically(SpriteAtlas atlas) => (SpriteCacheManager ?? Missing())?.Add(atlas);
    public static void RemoveSpriteAtlasDynamically(SpriteAtlas atlas) => (SpriteCacheManager ?? Missing())?.Remove(atlas);
    public static Picture? Get(string name) => (SpriteCacheManager ?? Missing())?.Get(name);

    static SpriteCacheManager? Missing() => NamedCache<Picture>.Missing<SpriteCacheManager>("SpriteCacheScriptable", "SpriteAtlas");
}
