namespace KestromModule.ResourceCacheSystem;

/// Many pictures that are looked for when they are asked for.
public sealed class SpriteAtlas(Func<string, Picture?> find)
{
    /// All drawings that need no colours given.
    public static SpriteAtlas Drawings { get; } = new(name => Picture.HasArt(name) ? Picture.Art(name) : null);

    public Picture? GetSprite(string name) => find(name);
}
