using KestromModule.ConfigurationSystem;
using KestromModule.ResourceCacheSystem;

namespace KestromModule.TextFontCacheSystem;

/// <summary>Faces of texts by name.</summary>
public static class FontAssetCacheHelper
{
    public const string AutoLoadKey = "autoLoadFontAsset";

    sealed class State { public readonly StyleCache Cache = new("FontAssetCacheScriptable", "material", "<color=red>CANNOT FIND FONT ASSET: {0}</color>"); }

    static StyleCache Cache => Run.Get<State>().Cache;

    public static NamedCache<TextStyle>? FontAssetCacheManager { get => Cache.Manager; set => Cache.Manager = value; }

    /// <summary>At the start of the game.</summary>
    public static void InitializeOnLoad()
    {
        if (Configuration.Get(AutoLoadKey, true))
            InitializeManually(Resources.Json<Dictionary<string, TextStyle>>("config/FontAssetCacheScriptable.json"));
    }

    public static void InitializeManually(params IReadOnlyDictionary<string, TextStyle>?[] tables) => Cache.InitializeManually(tables);
    public static void AddFontAssetCacheScriptable(IReadOnlyDictionary<string, TextStyle> table) => Cache.Add(table);
    public static void RemoveFontAssetCacheScriptable(IReadOnlyDictionary<string, TextStyle> table) => Cache.Remove(table);
    public static TextStyle? Get(string name) => Cache.Get(name);
}
