namespace KestromModule.ResourceCacheSystem;

/// <summary>Colour, outline and shadow of texts by name.</summary>
public static class MaterialCacheHelper
{
    sealed class State { public readonly StyleCache Cache = new("MaterialCacheScriptable", "material", "<color=red>CANNOT FIND MATERIAL: {0}</color>"); }

    static StyleCache Cache => Run.Get<State>().Cache;

    public static NamedCache<TextStyle>? MaterialCacheManager { get => Cache.Manager; set => Cache.Manager = value; }

    public static void InitializeManually(params IReadOnlyDictionary<string, TextStyle>?[] tables) => Cache.InitializeManually(tables);
    public static void AddMaterialCacheScriptable(IReadOnlyDictionary<string, TextStyle> table) => Cache.Add(table);
    public static void RemoveMaterialCacheScriptable(IReadOnlyDictionary<string, TextStyle> table) => Cache.Remove(table);
    public static TextStyle? Get(string name) => Cache.Get(name);
}
