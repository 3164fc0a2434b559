namespace KestromModule.ResourceCacheSystem;

public static class ResourcesCacheHelper
{
    /// Fills the caches with the game's own tables. With a receiver it rests a frame between them, without one it is done at once.
    public static async Task InitializeAsync(IProgress<float>? progress = null)
    {
        SpriteCacheHelper.InitializeManually(SpriteCacheScriptable.Load("config/SpriteCacheScriptable.json"));
        if (progress != null)
        {
            progress.Report(0.33f);
            await Frame.Next();
        }
        MaterialCacheHelper.InitializeManually(Resources.Json<Dictionary<string, TextStyle>>("config/MaterialCacheScriptable.json"));
        progress?.Report(1);
    }
}
