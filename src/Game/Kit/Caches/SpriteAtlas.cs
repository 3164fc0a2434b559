using System.Globalization;
using Tessaro;

namespace KestromModule.ResourceCacheSystem;

/// <summary>Many pictures that are looked for when they are asked for.</summary>
public sealed class SpriteAtlas(Func<string, Picture?> find)
{
    const string TeamBadge = "img_teamBadge_";

    /// <summary>All drawings that need no colours given.</summary>
    public static SpriteAtlas Drawings { get; } = new(name => Picture.HasArt(name) ? Picture.Art(name) : null);

    /// <summary>By number from 1 on, as many as there are karts, and then from the first again. 0 is for players without a team.</summary>
    public static SpriteAtlas TeamBadges { get; } = new(name =>
        name.StartsWith(TeamBadge, StringComparison.Ordinal) && int.TryParse(name.AsSpan(TeamBadge.Length), CultureInfo.InvariantCulture, out var number)
            ? Picture.Art("team-badge", Kit.TeamColors(number > 0 ? (ColorIndex)((number - 1) % (int)ColorIndex.End) : null))
            : null);

    public Picture? GetSprite(string name) => find(name);
}
