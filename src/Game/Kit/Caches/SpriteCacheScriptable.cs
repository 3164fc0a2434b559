namespace KestromModule.ResourceCacheSystem;

/// <summary>A table of pictures by name, and atlases to look into for others.</summary>
public sealed record SpriteCacheScriptable(IReadOnlyDictionary<string, Picture> sprites, IReadOnlyList<SpriteAtlas> atlases)
{
    /// <summary>Each entry names a drawing under "art" and the values to fill in: { "img_magnet": { "art": "icon-magnet", "ink": "#FFFFFF" }
    /// }.</summary>
    public static SpriteCacheScriptable? Load(string file)
    {
        if (Resources.Json<Dictionary<string, Dictionary<string, string>>>(file) is not { } entries) return null;
        return new SpriteCacheScriptable(entries.ToDictionary(entry => entry.Key, entry => Draw(entry.Value)), [SpriteAtlas.Drawings, SpriteAtlas.TeamBadges]);
    }

    static Picture Draw(Dictionary<string, string> entry) =>
        Picture.Art(entry["art"], [.. entry.Where(value => value.Key != "art").Select(value => (value.Key, value.Value))]);
}
