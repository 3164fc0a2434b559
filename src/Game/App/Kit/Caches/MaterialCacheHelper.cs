namespace KestromModule.ResourceCacheSystem;

/// Colour, outline and shadow of texts by name.
public static class MaterialCacheHelper
{
    const string NotFound = "<color=red>CANNOT FIND MATERIAL: {0}</color>";

    sealed class State { public NamedCache<TextStyle>? Manager; }

    public static NamedCache<TextStyle>? MaterialCacheManager { get => Run.Get<State>().Manager; set => Run.Get<State>().Manager = value; }

    /// Takes the place of all that was there; without a table nothing changes.
    public static void InitializeManually(params IReadOnlyDictionary<string, TextStyle>?[] tables)
    {
        if (tables.All(table => table == null)) return;
        MaterialCacheManager = null;
        foreach (var table in tables.OfType<IReadOnlyDictionary<string, TextStyle>>()) AddMaterialCacheScriptable(table);
    }

    public static void AddMaterialCacheScriptable(IReadOnlyDictionary<string, TextStyle> table) =>
        (MaterialCacheManager ??= new NamedCache<TextStyle>(NotFound)).Add(table);

    public static void RemoveMaterialCacheScriptable(IReadOnlyDictionary<string, TextStyle> table) => MaterialCacheManager?.Remove(table.Keys);

    public static TextStyle? Get(string name) =>
        (MaterialCacheManager ?? NamedCache<TextStyle>.Missing<NamedCache<TextStyle>>("MaterialCacheScriptable", "material"))?.Get(name);
}
