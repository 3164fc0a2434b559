/*
 * Reads a racer's team out of a JSON dictionary anew on each access, and copes with missing
 * entries.
 */
using System.Globalization;
using System.Text.Json;

namespace KestromPlatform.Ostrel;

/// The team of a racer.
public sealed class TeamInfo(Dictionary<string, JsonElement> dict)
{
    /// <summary>
    /// A missing key gives a default JsonElement, whose ToString returns an empty string and
    /// doesn't throw.
    /// </summary>
    public string teamId => dict.GetValueOrDefault(nameof(teamId)).ToString();
    public string teamName => dict.GetValueOrDefault(nameof(teamName)).ToString();

    /// Below zero there is none.
    public int teamBadge => dict.TryGetValue("metaData", out var metaData) && metaData.ValueKind == JsonValueKind.Object
        && metaData.TryGetProperty("badgeIndex", out var badge) && int.TryParse(badge.ToString(), CultureInfo.InvariantCulture, out var index) ? index : -1;
}
