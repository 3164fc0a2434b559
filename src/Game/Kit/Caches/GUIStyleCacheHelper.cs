namespace KestromModule.ResourceCacheSystem;

/// <summary>Looks of the texts on developers' panels by name.</summary>
public static class GUIStyleCacheHelper
{
    sealed class State { public readonly StyleCache Cache = new("GUIStyleCacheScriptable", "guiStyle", "<color=red>CANNOT FIND GUISTYLE: {0}</color>"); }

    static StyleCache Cache => Run.Get<State>().Cache;

    public static NamedCache<TextStyle>? GUIStyleCacheManager { get => Cache.Manager; set => Cache.Manager = value; }

    public static void InitializeManually(params IReadOnlyDictionary<string, TextStyle>?[] tables) => Cache.InitializeManually(tables);
    public static TextStyle? Get(string name) => Cache.Get(name);
}
