using KestromModule.ConfigurationSystem;
using KestromModule.ResourceCacheSystem;

namespace KestromModule.TextFontCacheSystem;

/// Faces of texts by name.
public static class FontAssetCacheHelper
{
    public const string AutoLoadKey = "autoLoadFontAsset";
    const string NotFound = "<color=red>CANNOT FIND FONT ASSET: {0}</color>";

    sealed class State { public NamedCache<TextStyle>? Manager; }

    public static NamedCache<TextStyle>? FontAssetCacheManager { get => Run.Get<State>().Manager; set => Run.Get<State>().Manager = value; }

    /// At the start of the game.
    public static void InitializeOnLoad()
    {
        if (Configuration.Get(AutoLoadKey, true))
            InitializeManually(Resources.Json<Dictionary<string, TextStyle>>("config/FontAssetCacheScriptable.json"));
    }

    /// Takes the place of all that was there; without a table nothing changes.
    public static void InitializeManually(params IReadOnlyDictionary<string, TextStyle>?[] tables)
    {
        if (tables.All(table => table == null)) return;
        FontAssetCacheManager = null;
        foreach (var table in tables.OfType<IReadOnlyDictionary<string, TextStyle>>()) AddFontAssetCacheScriptable(table);
    }

    public static void AddFontAssetCacheScriptable(IReadOnlyDictionary<string, TextStyle> table) =>
        (FontAssetCacheManager ??= new NamedCache<TextStyle>(NotFound)).Add(table);

    public static void RemoveFontAssetCacheScriptable(IReadOnlyDictionary<string, TextStyle> table) => FontAssetCacheManager?.Remove(table.Keys);

    public static TextStyle? Get(string name) =>
        (FontAssetCacheManager ?? NamedCache<TextStyle>.Missing<NamedCache<TextStyle>>("FontAssetCacheScriptable", "material"))?.Get(name);
}
