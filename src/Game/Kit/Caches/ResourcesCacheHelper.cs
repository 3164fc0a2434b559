namespace KestromModule.ResourceCacheSystem;

public static class ResourcesCacheHelper
{
    /// <summary>Fills the caches with the game's own tables. With a receiver it rests a frame between them, without one it is done at once.</summary>
    public static async Task InitializeAsync(IProgress<float>? progress = null)
    {
        SpriteCacheHelper.InitializeManually(SpriteCacheScriptable.Load("config/SpriteCacheScriptable.json"));
        await Rest(0.33f);
        MaterialCacheHelper.InitializeManually(Styles("MaterialCacheScriptable"));
        await Rest(0.66f);
        GUIStyleCacheHelper.InitializeManually(Styles("GUIStyleCacheScriptable"));
        progress?.Report(1);

        Task Rest(float share)
        {
            progress?.Report(share);
            return progress == null ? Task.CompletedTask : Frame.Next();
        }
    }

    static Dictionary<string, TextStyle>? Styles(string table) => Resources.Json<Dictionary<string, TextStyle>>($"config/{table}.json");
}
